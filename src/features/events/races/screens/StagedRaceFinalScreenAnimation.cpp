/*
 * Offers the race screen as the next one after a game that brought a points reward.
 * GetContinuation rules out the general obstacles first, then asks FindRace for a runner, and
 * returns an empty pair when no race fits.
 */
#include "features/events/races/screens/StagedRaceFinalScreenAnimation.h"

#include "core/eventmachine/IEventMachine.h"
#include "data/internet/IInternetManager.h"
#include "features/events/EventsStorage.h"
#include "features/events/races/screens/StagedRaceScreen.h"
#include "game/result/ButtonController.h"
#include "game/result/FinalScreenData.h"

namespace races {

void StagedRaceFinalScreenAnimation::Construct(core::IEventMachine& machine, data::IInternetManager& internet,
                                               data::IDatabase& database) {
    _machine = &machine;
    _internet = &internet;
    _eventsStorage = &database.Get<events::EventsStorage>();
}

std::pair<ui::ActivityType, std::shared_ptr<ui::ScreenData>> StagedRaceFinalScreenAnimation::GetContinuation(
    const game::FinalScreenData& data) {
    if (!HasPointsReward(data) || !_eventsStorage->IsTutorialShown || !_internet->IsActive()) return {};
    StagedRaceEventRunner* runner = FindRace();
    if (!runner || !runner->Event().HasBegun()) return {};
    // A race that starts when opened must have been opened before, so that it is not started from
    // here.
    if (runner->Kind().Settings().StartWhenOpened && !runner->Kind().Storage().IsOpened) return {};

    const auto next = std::make_shared<StagedRaceScreenData>(*runner);
    // The race screen gets its own copy and does not share the controller with the final screen.
    if (data.ButtonController) next->ButtonController = data.ButtonController->Copy();
    return {ui::ActivityType::Of<StagedRaceScreen>(), next};
}

StagedRaceEventRunner* StagedRaceFinalScreenAnimation::FindRace() const {
    // Without the flag, the stage may still be running. With it, the first unfinished race whose
    // stage is over is taken.
    if (!_onlyIfStageIsOver) return _machine->TryGetRunner<StagedRaceEventRunner>();
    for (core::IEventRunner* each : _machine->GetAllRunners()) {
        auto* runner = dynamic_cast<StagedRaceEventRunner*>(each);
        if (runner && !runner->IsFinished() && runner->Event().IsStageCompleted()) return runner;
    }
    return nullptr;
}

}  // namespace races
