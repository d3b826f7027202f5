#pragma once

#include <fmt/format.h>

#include "core/eventmachine/IEventMachineRunner.h"
#include "data/statistics/StatisticsStorage.h"
#include "data/storage/GenericStorage.h"
#include "features/events/EventSteps.h"
#include "features/events/EventsStorage.h"
#include "features/events/competitions/CompetitionEventSource.h"
#include "features/events/competitions/CompetitiveStorage.h"
#include "features/events/competitions/ICompetitive.h"
#include "features/events/competitions/record/CompetitionStatistics.h"
#include "features/events/competitions/record/CompetitionsHistory.h"
#include "robot/EventScreens.h"

namespace events {

// These steps act inside the game, for the tests, the walk and the benchmarks of the competitions.

// Returns the ticks of this day of March 2025. The space race begins on the 11th, the paper race on the 15th.
inline std::int64_t InMarch(int day, int hour = 9) {
    return engine::DateTime(2025, 3, day, hour).Ticks();
}

// These settings open the events at the first win and keep other messages away.
inline std::string OnlyCompetitions() {
    return R"({"features_activation_settings": {"events": 1, "daily": 99, "rate_us": 99, "save_progress": 99,
               "daily_streak": 99, "levels_history": 99, "battle": 99}, "offers_settings": {}, "all_notes_settings": {}})";
}

// Makes the player one who has had events before, and begins those of today.
inline void OpenCompetitions(engine::Container& services) {
    SkipFirstEvent(services);
    services.Resolve<data::IDatabase>().Get<CompetitiveStorage>().IsUnlocked.SetValue(true);
    auto& machine = services.Resolve<core::IEventMachineRunner>();
    machine.AggregateEvents();
    machine.Update();
}

// Does the same for the competition alone. No other event follows until this is called again.
inline void JoinCompetitions(app::Game& game) {
    robot::KeepEventsAway(game);
    OpenCompetitions(game.Services());
    auto& machine = game.Services().Resolve<core::IEventMachine>();
    machine.AddEvents(game.Services().Resolve<CompetitionEventSource>().GetEvents(machine));
    machine.Update();
    robot::Stored<CompetitiveStorage>(game).IsHowToPlayShown.SetValue(true);
}

inline void AddPoints(engine::Container& services, int points) {
    auto& total = services.Resolve<data::IDatabase>().Get<statistics::StatisticsStorage>().Points;
    total.SetValue(total + points);
}

template <int Points>
void Score(app::Game& game) {
    AddPoints(game.Services(), Points);
}

// Returns the name, points and place of everybody, or "none".
inline std::string Standings(const ICompetition* competition) {
    if (!competition) return "none";
    std::string text;
    for (const auto& one : competition->Competitors()) {
        text +=
            fmt::format("{} {} #{}; ", one->Name(), one->EarnedPoints(), competition->GetPlaceFor(one->ID()));
    }
    return text;
}

inline std::string CurrentStandings(app::Game& game) {
    return Standings(game.Services().Resolve<ICompetitive>().CurrentCompetition().get());
}

// Records a competition for each of the places, one a week.
inline void RecordPlaces(engine::Container& services, CompetitionType type, const std::vector<int>& places,
                         engine::DateTime start) {
    auto& history = services.Resolve<CompetitionsHistory>();
    std::vector<CompetitionSave> saves = history.GetSaves();
    for (const int place : places) {
        saves.emplace_back(type, start, start.AddDays(2), start.AddDays(2), place);
        start = start.AddDays(7);
    }
    history.SetSaves(std::move(saves));
    services.Resolve<ICompetitionStatistics>().UpdateAll(
        services.Resolve<ICompetitive>().CurrentCompetition().get());
}

}  // namespace events
