#pragma once

#include <map>

#include "data/settings/BaseDataRemoteConfig.h"
#include "model/ComplexityType.h"

namespace game {

// When the game reminds the player of the hints.
class SuggestHintMessageSettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override;

    bool Enabled = false;
    int DefaultUserInactiveTime = 0;  // seconds
    float ShowHintAfterMistakeChance = 0;
    std::map<model::ComplexityType, int> Override;  // the inactive time of each difficulty
};

}  // namespace game
