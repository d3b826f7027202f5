#pragma once

#include <fmt/format.h>

#include "core/eventmachine/IEventMachineRunner.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "features/events/EventSteps.h"
#include "features/events/EventsStorage.h"
#include "features/events/races/StagedRaceEventRunner.h"
#include "features/events/races/record/StagedRaceTrophies.h"
#include "robot/Questions.h"

// These steps act inside the game, for the tests, the walk and the benchmarks of the races.
namespace races {

// The climb begins on this Monday.
inline constexpr const char* ToMonday = "date 2025-03-17T09:00:00";
inline constexpr const char* ToFriday = "date 2025-03-21T09:00:00";

template <class Service, class Race = ClimbRace>
Service& Own(app::Game& game) {
    return game.Services().Resolve<OfRace<Service, Race>>();
}

inline StagedRaceEventRunner& FirstRunner(app::Game& game) {
    auto* runner = game.Services().Resolve<core::IEventMachine>().TryGetRunner<StagedRaceEventRunner>();
    if (!runner) throw std::runtime_error("no race runs");
    return *runner;
}

// Makes the player one who has had events before, and begins those of today.
inline void OpenEvents(app::Game& game) {
    events::SkipFirstEvent(game.Services());
    auto& machine = game.Services().Resolve<core::IEventMachineRunner>();
    machine.AggregateEvents();
    machine.Update();
}

template <int Points>
void Earn(app::Game& game) {
    game.Services()
        .Resolve<statistics::IStatisticsManager>()
        .Get<statistics::IGeneralStatistics>()
        ->AddPoints(Points);
}

// Returns "climb_race Active, stage 1: 100 of 200", or "none".
inline std::string Standing(app::Game& game) {
    const auto race = game.Services().Resolve<core::IEventMachine>().TryGetEvent<StagedRaceEvent>();
    if (!race) return "none";
    return fmt::format("{} {}, stage {}: {} of {}{}", race->Name(),
                       engine::EnumExtensions<core::EventState>::ToString(race->State()),
                       race->CurrentStageIndex + 1, race->CurrentStage->Player().EarnedPoints(),
                       race->TargetPoints, race->IsStageCompleted() ? ", over" : "");
}

// Records three finished races, one with each trophy.
template <class Race>
void WinEachTrophy(app::Game& game) {
    engine::DateTime start(2024, 12, 23);
    for (const RaceTrophyType trophy :
         {RaceTrophyType::Bronze, RaceTrophyType::Silver, RaceTrophyType::Gold}) {
        Own<StagedRaceEventStatistics, Race>(game).Complete(trophy);
        Own<StagedRacesHistory, Race>(game).SaveEvent({start, start.AddDays(2), trophy});
        start = start.AddDays(7);
    }
}

// Returns remote settings with a climb on Mondays that has these stages, and whatever else is given.
inline std::string ClimbOf(const std::string& stages, const std::string& more = {}) {
    return R"({"climb_race_settings": {"enabled": true, "duration_hours": 48, "start_week_day": [1], "stages": [)" +
           stages + "]}" + more + "}";
}

inline std::string StageOf(int levels, const std::string& rewards = R"({"1": {"hint": 2}})") {
    return fmt::format(
        R"({{"levels": {}, "bots": {{"total": 2, "distribution": {{"even": 2}}}}, "rewards": {}}})", levels,
        rewards);
}

// These bots take exactly 100 seconds for each easy level, which is worth 50 points.
inline constexpr const char* EvenBots = R"(, "bots_settings": {
    "average_completion_time_seconds": {"easy": 100, "medium": 100, "hard": 100, "expert": 100, "master": 100},
    "bot_profiles": {"even": {"time_multiplier_range": {"min": 1, "max": 1}, "offline_speed_multiplier": 0.1}}})";

}  // namespace races
