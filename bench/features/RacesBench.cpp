/*
 * Times the staged races at three levels: the event machine alone with both races running, one
 * race whose bots must make up for a year, and complete frames of the race screen. All of them
 * start from the same hidden game with two races.
 */
#include <benchmark/benchmark.h>

#include "Allocations.h"
#include "HiddenGame.h"
#include "features/events/races/RaceSteps.h"
#include "features/events/races/screens/StagedRaceScreen.h"

namespace races {

namespace {

// A game in which both races run.
struct TwoRaces : HiddenGame {
    TwoRaces() {
        RunToFirstScreen();
        const engine::DateTime now = engine::DateTime::Now();
        // Both races last a year, so neither ends while a benchmark runs. The frame afterwards
        // lets the game take them up before anything is measured.
        machine().AddEvents({std::make_shared<ClimbRace>(now, now.AddYears(1)),
                             std::make_shared<DiveRace>(now, now.AddYears(1))});
        Frame();
    }
    core::IEventMachine& machine() { return game->Services().Resolve<core::IEventMachine>(); }
};

void RunTwoRaces(benchmark::State& state) {
    TwoRaces races;
    MeasureFrame(state, [&] {
        // No whole frame runs here, so the clocks must be moved by hand; otherwise Update would
        // find that no time has passed.
        engine::AdvanceStoppedClocks(HiddenGame::FrameLength);
        races.machine().Update();
    });
}
// The bots are still racing after this many frames.
BENCHMARK(RunTwoRaces)->Iterations(10'000)->Name("a frame of two races: under 20 us, nothing allocated");

void CatchUpOnAYear(benchmark::State& state) {
    TwoRaces races;
    auto& factory = races.game->Services().Resolve<IPointsRaceFactory>();
    const engine::DateTime now = engine::DateTime::Now();
    for (auto _ : state) {
        // Every iteration needs a new race and runner, because one that has caught up has no year
        // left to work through. Creating them is part of the time.
        const auto race = factory.Create(Own<StagedRaceKind>(*races.game).Settings().GetStage(2));
        race->Rules().AddRule(MaxPointsRule{2400});
        const auto runner = factory.CreateRunner(race);
        runner->Update(now);
        runner->Update(now.AddYears(1));
    }
}
BENCHMARK(CatchUpOnAYear)->Name("bots catch up on a year: under 5 ms");

void ShowRaceScreen(benchmark::State& state) {
    TwoRaces races;
    // Set before the screen opens, so that the explanation counts as seen and the steady screen is
    // measured.
    Own<StagedRaceKind>(*races.game).Storage().IsHowToPlayShown.SetValue(true);
    races.game->Services().Resolve<ui::IScreensManager>().Open<StagedRaceScreen>(
        StagedRaceScreenData(FirstRunner(*races.game)));
    for (int i = 0; i < 180; ++i) races.Frame();
    MeasureFrame(state, [&] { races.Frame(); });
}
BENCHMARK(ShowRaceScreen)->Iterations(3000)->Name("a steady frame of the race screen: under 0.5 ms");

}  // namespace

}  // namespace races
