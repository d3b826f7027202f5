#pragma once

#include <map>

#include "data/snapshot/SnapshotValue.h"
#include "model/ComplexityType.h"

namespace statistics {

// The record of one kind of level in a snapshot. Throws when one of the counts is missing.
struct DifficultySnapshot {
    DifficultySnapshot() = default;
    explicit DifficultySnapshot(const data::SnapshotMap& map);
    data::SnapshotMap ToMap() const;

    std::int64_t Started = 0;
    std::int64_t Finished = 0;
    std::int64_t BestTime = 0;
    std::int64_t AvgTime = 0;
    std::int64_t CurrentWinStreak = 0;
    std::int64_t BestWinStreak = 0;
    std::int64_t WinsNoMistakes = 0;
};

// The record of daily puzzles in a snapshot; all zero when it has none.
struct DailyStatisticsSnapshot : DifficultySnapshot {
    using DifficultySnapshot::DifficultySnapshot;
};

// A player's record of classic levels in a snapshot. Throws unless it is complete.
struct StatisticsSnapshot {
    StatisticsSnapshot() = default;
    explicit StatisticsSnapshot(const data::SnapshotMap& map);

    engine::DateTime FirstDay;  // the default date if it cannot be read
    std::map<model::ComplexityType, DifficultySnapshot> Difficulties;
};

}  // namespace statistics
