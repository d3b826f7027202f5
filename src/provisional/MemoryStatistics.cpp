/*
 * Updates the counts of one difficulty when a level starts, is won or is lost, and derives the
 * totals and the favorite from them.
 */
#include "provisional/MemoryStatistics.h"

#include <algorithm>

#include "model/LevelInfo.h"

namespace provisional {

std::int64_t MemoryStatistics::Sum(std::int64_t Counts::* count) const {
    std::int64_t sum = 0;
    for (const auto& [difficulty, counts] : _counts) sum += counts.*count;
    return sum;
}

model::ComplexityType MemoryStatistics::FavoriteDifficulty() const {
    auto favorite = model::ComplexityType::Easy;
    // Starting at 1 skips difficulties without a win, so Easy remains the answer until something
    // is finished. On a tie the later key wins: 2, 5, 5 gives the third.
    std::int64_t most = 1;
    for (const auto& [difficulty, counts] : _counts) {
        if (counts.finished < most) continue;
        most = counts.finished;
        favorite = difficulty;
    }
    return favorite;
}

void MemoryStatistics::Start(const model::LevelInfo& level) {
    ++_counts[level.complexityType].started;
}

void MemoryStatistics::Win(const model::LevelInfo& level) {
    Counts& counts = _counts[level.complexityType];
    ++counts.finished;
    counts.allTimes += level.time;
    // The first win sets the time outright, because the minimum with the initial 0 would stay 0.
    counts.bestTime = counts.finished == 1 ? level.time : std::min(counts.bestTime, level.time);
    counts.bestStreak = std::max(counts.bestStreak, ++counts.streak);
    if (level.mistakesCount == 0) ++counts.perfect;
    // Raised last, so that listeners already read the new counts.
    LevelCompleted.RaiseAll();
}

void MemoryStatistics::Lose(const model::LevelInfo& level) {
    _counts[level.complexityType].streak = 0;
}

}  // namespace provisional
