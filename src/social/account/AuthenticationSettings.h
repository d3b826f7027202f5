#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "data/settings/Validation.h"
#include "engine/data/json/JsonNode.h"

namespace social {

class AuthenticationSettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view text) override {
        const auto json = engine::JsonNode::Parse(text);
        Enabled = json["enabled"].AsBool();
        RepeatLevels = data::Validation::ValidateLowerBound(json["repeat_levels"].AsInt(), 0, 3);
    }

    // If this is off, there is no sign-in, no cloud save and no friends.
    bool Enabled = false;
    // Finished levels until the game suggests signing in again; with 0 it does so only once.
    int RepeatLevels = 0;
};

}  // namespace social
