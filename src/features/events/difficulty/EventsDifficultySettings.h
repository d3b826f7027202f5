#pragma once

#include <map>

#include "data/settings/BaseDataRemoteConfig.h"
#include "model/ComplexityType.h"

namespace events {

// The bounds and steps of the events' difficulty. A step that is missing in the text is 0.
class EventsDifficultySettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override;

    float MaxDifficultyModifier = 2.0F;
    float MinDifficultyModifier = 1.0F;
    float DefaultDifficultyModifier = 1.5F;
    float DefaultIncrease = 0.25F;
    float DefaultDecrease = -0.5F;
    bool AdaptiveModifier = false;  // a player starts with the value of the favourite difficulty
    bool AdaptiveChange = false;
    std::map<model::ComplexityType, float> AdaptiveDifficultyValues;
};

}  // namespace events
