#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/data/json/JsonNode.h"

namespace game {

// Whether simulated players may have a booster too. The player's own booster does not depend on this.
class BoosterSettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override {
        Enabled = engine::JsonNode::Parse(json)["enabled"].AsBool();
    }

    mutable bool Enabled = false;  // testers switch it on the debug screen
};

}  // namespace game
