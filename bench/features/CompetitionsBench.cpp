/*
 * Times competitions in a hidden game that has reached its first screen: whole frames while the
 * markers move along the track, and the search for new events in a long history. Both prepare
 * their competitions before the timed part, so only the frame or the search is measured.
 */
#include "Allocations.h"
#include "HiddenGame.h"
#include "features/events/competitions/CompetitionEvent.h"
#include "features/events/competitions/CompetitionEventSource.h"
#include "features/events/competitions/CompetitionSteps.h"
#include "features/events/competitions/screen/TrackView.h"
#include "ui/activities/IActivity.h"
#include "ui/activities/IScreensManager.h"

namespace events {

namespace {

void MoveAllMarkers(benchmark::State& state, CompetitionType type) {
    HiddenGame hidden;
    hidden.RunToFirstScreen();
    engine::Container& services = hidden.game->Services();
    const engine::DateTime now = engine::DateTime::Now();
    // The event must be in the machine before its screen opens, and it lasts two days, so it does
    // not end during the measurement.
    services.Resolve<core::IEventMachine>().AddEvent(
        std::make_shared<CompetitionEvent>(type, now, now.AddDays(2)));
    OpenCompetitions(services);
    auto& screens = services.Resolve<ui::IScreensManager>();
    screens.Open(ToScreenType(type), {}, {});
    // Lets the opening of the screen pass, so that its work does not fall into the measured
    // frames.
    for (int i = 0; i < 180; ++i) hidden.Frame();

    // The run lasts longer than the measurement, and the points change in every frame.
    for (auto* marker :
         dynamic_cast<engine::Component&>(*screens.CurrentScreen()).GetNode().FindAllDown<CompetitorView>()) {
        marker->AnimatePoints(0, 90'000, 90'000, 60, 0, false);
    }
    MeasureFrame(state, [&] { hidden.Frame(); });
}
// The number of iterations is fixed because the markers run for a limited time. More iterations
// could outlast the run and measure markers at rest.
BENCHMARK_CAPTURE(MoveAllMarkers, paper, CompetitionType::PaperRace)
    ->Iterations(3000)
    ->Name("a frame with five moving boats: under 1 ms");
BENCHMARK_CAPTURE(MoveAllMarkers, space, CompetitionType::SpaceRace)
    ->Iterations(3000)
    ->Name("a frame with five moving rockets: under 1 ms");

void SearchForCompetitions(benchmark::State& state) {
    HiddenGame hidden;
    hidden.RunToFirstScreen();
    engine::Container& services = hidden.game->Services();
    // The history's first record ends in the future, so every search reads the history and finds nothing.
    RecordPlaces(services, CompetitionType::PaperRace, std::vector(500, 1),
                 engine::DateTime::Now().AddYears(1));
    // The history is written before the competitions open, and the loop then calls the search
    // directly, without running frames.
    OpenCompetitions(services);
    for (auto _ : state)
        services.Resolve<core::IEventMachineRunner>().AggregateEvents<CompetitionEventSource>();
}
BENCHMARK(SearchForCompetitions)->Name("the minute's search with 500 past competitions: under 1 ms");

}  // namespace

}  // namespace events
