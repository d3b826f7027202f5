/*
 * Repairs the stored record at startup and, for the counters alone, after a sync with the cloud.
 * Stale flags are cleared first, because the counters are then checked against the flags that
 * remain.
 */
#include "meta/statistics/CoreLevelStatisticsValidator.h"

#include <algorithm>

#include "data/levels/ILevelInfosManager.h"
#include "data/statistics/StatisticsStorage.h"
#include "model/LevelInfo.h"

namespace statistics {

using Difficulties = engine::EnumExtensions<model::ComplexityType>;

CoreLevelStatisticsValidator::CoreLevelStatisticsValidator(data::ILevelInfosManager& levels,
                                                           data::IDatabase& database)
    : _levels(levels), _storage(database.Get<StatisticsStorage>()) {}

void CoreLevelStatisticsValidator::Initialize() {
    ValidateActiveLevels();
    ValidateCounters();
}

void CoreLevelStatisticsValidator::ValidateActiveLevels() {
    const auto current = _levels.CurrentLevelInfo();
    for (const model::ComplexityType difficulty : Difficulties::EnumsArray()) {
        // Only the difficulty of the current level may keep its flag. Without a current level, all
        // flags are cleared.
        if (current && current->complexityType == difficulty) continue;
        if (!_storage.IsLevelStarted.Get(difficulty)) continue;
        _storage.IsLevelStarted.Set(difficulty, false);
        // An abandoned level counts as lost, so the streak ends as it does in Lose.
        _storage.CurrentWinStreak.Set(difficulty, 0);
    }
}

void CoreLevelStatisticsValidator::ValidateCounters() {
    for (const model::ComplexityType difficulty : Difficulties::EnumsArray()) {
        const std::int64_t finished = _storage.LevelFinishedCount.Get(difficulty);
        // Each win needs a start, and so does the level in progress: 10 finished and a set flag
        // require at least 11 started.
        const std::int64_t atLeast = finished + (_storage.IsLevelStarted.Get(difficulty) ? 1 : 0);
        _storage.LevelStartedCount.Set(difficulty,
                                       std::max(atLeast, _storage.LevelStartedCount.Get(difficulty)));
        for (auto* count :
             {&_storage.BestWinStreak, &_storage.CurrentWinStreak, &_storage.PerfectWinsCount}) {
            // None of these can exceed the number of wins, so a streak of 12 with 10 wins becomes
            // 10.
            count->Set(difficulty, std::min(finished, count->Get(difficulty)));
        }
    }
}

}  // namespace statistics
