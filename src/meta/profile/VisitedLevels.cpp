/*
 * Sums up another player's started and finished levels from three sources in his snapshot: the
 * classic difficulties, the daily puzzle and the level sets. The classic ones alone decide the
 * favorite difficulty. A source without a record adds nothing.
 */
#include "meta/profile/VisitedLevels.h"

#include <algorithm>

#include "data/statistics/StatisticsSnapshot.h"
#include "meta/daily/cloud/DailyStatisticsSnapshotProvider.h"
#include "meta/levelsets/LevelSetsConfig.h"
#include "meta/levelsets/progress/LevelSetSnapshotProvider.h"
#include "social/friends/RemoteUser.h"

namespace meta {

VisitedLevels::VisitedLevels(const social::RemoteUser& user, const data::SnapshotConverter& converter,
                             const levelsets::LevelSetsConfig& sets) {
    const auto classic = user.Read<std::optional<statistics::StatisticsSnapshot>>(converter);
    std::int64_t mostWins = 0;
    for (const auto& [difficulty, record] : classic.value_or(statistics::StatisticsSnapshot()).Difficulties) {
        Add(record.Started, record.Finished);
        // Needs strictly more wins to take over: with 5 and 5 the earlier difficulty stays, and
        // without a win the favorite remains Easy.
        if (record.Finished <= mostWins) continue;
        mostWins = record.Finished;
        Favorite = difficulty;
    }
    const auto daily = user.Read<statistics::DailyStatisticsSnapshot>(converter);
    Add(daily.Started, daily.Finished);
    for (const levelsets::LevelSetConfigData& set : sets.LevelSets) {
        if (const auto record = levelsets::LevelSetSnapshotProvider::Convert(user.Snapshot, set.ID))
            Add(record->StartedCount, record->FinishedCount);
    }
}

// Counts that nobody can have reached must not overflow the sums.
void VisitedLevels::Add(std::int64_t started, std::int64_t finished) {
    constexpr std::int64_t MostLevels = 9'999'999;
    // Comes first because it is the upper limit for the finished ones below, which must not be
    // negative. Started 5 and finished 8 adds 5 and 5, while started -3 and finished 2 adds 0 and
    // 0.
    started = std::clamp<std::int64_t>(started, 0, MostLevels);
    Started += started;
    Finished += std::clamp<std::int64_t>(finished, 0, started);
}

}  // namespace meta
