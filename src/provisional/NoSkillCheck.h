#pragma once

#include "meta/skill/ISkillCheck.h"

namespace provisional {

// New players are not asked yet.
class NoSkillCheck final : public meta::ISkillCheck {
public:
    bool Needed() const override { return false; }
    meta::SkillLevel SelectedSkill() const override { return meta::SkillLevel::None; }
    engine::Task<meta::SkillLevel> Perform() override { return engine::Finished(SelectedSkill()); }
};

}  // namespace provisional
