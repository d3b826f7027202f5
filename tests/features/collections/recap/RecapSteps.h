/*
 * Gives the recap tests short steps that act on the running game or read from it. They take the
 * game as their sole argument, so a robot can be handed them by name; varying values are therefore
 * template arguments.
 */
#pragma once

#include "data/statistics/StatisticsStorage.h"
#include "features/collections/recap/years/YearRecapDataProvider.h"
#include "features/events/competitions/CompetitionSteps.h"
#include "robot/Questions.h"

namespace recap {

inline YearRecapDataProvider& YearsOf(app::Game& game) {
    return game.Services().Resolve<YearRecapDataProvider>();
}

// Returns each stored year with its points: "2024=100 2025=900".
inline std::string StoredYears(app::Game& game) {
    std::string text;
    for (const auto& [year, snapshot] : YearsOf(game).Load().Data) {
        // A year without readable points is shown as "?", which keeps it apart from a year with 0
        // points.
        const auto* points = snapshot.TryReadNested<std::int64_t>("Statistics", "Points");
        text +=
            (text.empty() ? "" : " ") + std::to_string(year) + "=" + (points ? std::to_string(*points) : "?");
    }
    return text;
}

// Gives the player the record of a busy year.
inline void PlayAYear(app::Game& game) {
    constexpr auto Hard = model::ComplexityType::Hard;
    auto& record = robot::Stored<statistics::StatisticsStorage>(game);
    record.Points.SetValue(38'240);
    // The figures are chosen for their display: 1200 of 1300 levels is 92%, 296 seconds are 04:56
    // and 3725 seconds are 01:02:05.
    record.LevelStartedCount.Set(Hard, 1300);
    record.LevelFinishedCount.Set(Hard, 1200);
    record.BestLevelTime.Set(Hard, 296);
    record.AverageLevelTime.Set(Hard, 3725);
    record.PerfectWinsCount.Set(Hard, 61);
    record.BestWinStreak.Set(Hard, 23);
}

template <events::CompetitionType Type, int... Places>
void FinishCompetitions(app::Game& game) {
    events::RecordPlaces(game.Services(), Type, {Places...}, engine::DateTime::Now().AddDays(-30));
}

}  // namespace recap
