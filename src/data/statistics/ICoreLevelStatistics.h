#pragma once

#include "data/statistics/IKeyedLevelStatistics.h"
#include "model/ComplexityType.h"

namespace statistics {

// Classic levels are counted by difficulty.
struct CoreLevelsStatsKey {
    CoreLevelsStatsKey(model::ComplexityType difficulty) : Difficulty(difficulty) {}
    model::ComplexityType Difficulty;
};

class ICoreLevelStatistics : public IKeyedLevelStatistics<CoreLevelsStatsKey> {
public:
    // Returns the difficulty with the most wins, or Easy if there are none.
    virtual model::ComplexityType FavoriteDifficulty() const = 0;
    // For testers: makes all counts of a difficulty the same.
    virtual void SetStats(const CoreLevelsStatsKey& key, std::int64_t stats) = 0;
};

}  // namespace statistics
