#pragma once

#include "data/settings/SkillLevel.h"
#include "engine/async/Task.h"

namespace meta {

// The one question that a new player is asked at the first start.
class ISkillCheck {
public:
    virtual ~ISkillCheck() = default;
    virtual bool Needed() const = 0;
    // The answer that was given; `None` without one.
    virtual data::SkillLevel SelectedSkill() const = 0;
    // Asks if that is needed, and ends with the answer.
    virtual engine::Task<data::SkillLevel> Perform() = 0;
};

}  // namespace meta
