#pragma once

#include <memory>

#include "meta/daily/levels/DailyLevelsSettings.h"
#include "model/constraints/PatternConstraint.h"

namespace core {
class IRandomManager;
}
namespace data {
class IDatabase;
}
namespace model {
class LevelInfo;
}

namespace daily {

class DailyLevelsData;
class DailyLevelsLoader;
class DailyStorage;

// Chooses the difficulty and the pattern of the next daily puzzle. Each call counts as one more puzzle.
class DailyLevelsHelper final {
public:
    DailyLevelsHelper(DailyLevelsLoader& loader, DailyLevelsData& levels, core::IRandomManager& random,
                      data::IConfigProvider<DailySettings>& settings, data::IDatabase& database);

    // `base` is the difficulty that suits the player. Returns null when there is no level.
    std::shared_ptr<model::LevelInfo> GenerateLevelForDay(std::int64_t day, model::ComplexityType base);
    // After a run of puzzles with the same base, all further ones of that run are a step harder.
    model::ComplexityType GetComplexity(model::ComplexityType base);
    // Never gives the pattern of either of the two puzzles before.
    model::PatternType GetPatternType();

private:
    DailyLevelsLoader& _loader;
    DailyLevelsData& _levels;
    core::IRandomManager& _random;
    data::IConfigProvider<DailySettings>& _settings;
    DailyStorage& _storage;
};

}  // namespace daily
