#pragma once

#include <compare>
#include <string>

#include "model/ComplexityNames.h"
#include "model/constraints/PatternConstraint.h"

namespace daily {

// The version of the levels that come with the game.
inline constexpr const char* BuiltInVersion = "0";

// Levels of one kind from one set. Each group is dealt in its own order.
struct LevelsGroup {
    model::ComplexityType Difficulty;
    std::string Version;
    model::PatternType Pattern;

    const std::string& DifficultyName() const {
        return engine::EnumExtensions<model::ComplexityType>::ToString(Difficulty);
    }
    const std::string& PatternName() const {
        return engine::EnumExtensions<model::PatternType>::ToString(Pattern);
    }
    auto operator<=>(const LevelsGroup&) const = default;
};

// The keys under which the two counters of a group are stored.
struct DailyLevelsKeys {
    explicit DailyLevelsKeys(const LevelsGroup& group)
        : DailyLevelsKeys(group.Difficulty, engine::ToLowerAscii(group.PatternName()), group.Version) {}
    DailyLevelsKeys(model::ComplexityType difficulty, const std::string& pattern,
                    const std::string& version) {
        const std::string group = model::LowerName(difficulty) + "_" + pattern + "_" + version;
        Index = group + "_index_level_db";
        LastIndex = group + "_last_index_level_db";
    }

    std::string Index;      // how many levels were taken
    std::string LastIndex;  // which one was taken last
};

}  // namespace daily
