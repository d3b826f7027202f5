/*
 * Gives the chosen skill level to the analytics documents as text, read anew from ISkillCheck at
 * each request.
 */
#pragma once

#include "meta/skill/ISkillCheck.h"
#include "services/analytics/pipeline/document/IProperty.h"

namespace meta {

// Tells our own analytics how well the player said he knows the game.
class SkillLevelProperty final : public bi::BaseProperty {
public:
    explicit SkillLevelProperty(const ISkillCheck& skillCheck)
        : BaseProperty("chosen_skill_level"), _skillCheck(skillCheck) {}

private:
    engine::Json Value() override {
        switch (_skillCheck.SelectedSkill()) {
            case data::SkillLevel::Novice:
                return "novice";
            case data::SkillLevel::Intermediate:
                return "intermediate";
            case data::SkillLevel::Expert:
                return "expert";
            // Covers None as well as unknown numbers, so that this property has a value even
            // without an answer, where ToAnalyticsName gives an empty text or throws.
            default:
                return "not_assigned";
        }
    }

    const ISkillCheck& _skillCheck;
};

}  // namespace meta
