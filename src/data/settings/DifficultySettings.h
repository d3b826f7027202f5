#pragma once

#include <map>

#include "data/settings/BaseDataRemoteConfig.h"
#include "data/settings/SkillLevel.h"
#include "model/ComplexityType.h"

namespace data {

// The points for a finished level, and what would open the harder difficulties to players of each skill.
// Nothing asks for "unlock_requirements" yet: all difficulties are open from the first day.
class DifficultySettings final : public BaseDataRemoteConfig {
public:
    // How many levels of which difficulties must be finished.
    using Requirements = std::map<model::ComplexityType, int>;

    // Throws if a part of the text is missing. Bad numbers are replaced by the built-in ones.
    void Parse(std::string_view json) override;

    int GetPointsPerDifficulty(model::ComplexityType difficulty) const;
    // The result is empty for a difficulty that is open from the start.
    const Requirements& GetUnlockRequirements(SkillLevel skill, model::ComplexityType difficulty) const;

private:
    std::map<model::ComplexityType, int> _points;
    std::map<SkillLevel, std::map<model::ComplexityType, Requirements>> _unlockRequirements;
};

}  // namespace data
