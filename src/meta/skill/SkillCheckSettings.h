#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/data/json/JsonNode.h"

namespace meta {

// Says whether new players are asked how well they know the game.
class SkillCheckSettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override {
        Enabled = engine::JsonNode::Parse(json)["enabled"].AsBool();
    }

    bool Enabled = false;
};

}  // namespace meta
