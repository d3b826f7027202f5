#pragma once

#include "data/settings/SkillLevel.h"
#include "engine/async/Task.h"

namespace meta {

// The one question that a new player is asked at the first start.
class ISkillCheck {
public:
    virtual ~ISkillCheck() = default;
    virtual bool Needed() const = 0;
    // Returns the answer that was given, or `None`.
    virtual data::SkillLevel SelectedSkill() const = 0;
    // Asks the question if that is needed, and returns the answer.
    virtual engine::Task<data::SkillLevel> Perform() = 0;
};

}  // namespace meta
