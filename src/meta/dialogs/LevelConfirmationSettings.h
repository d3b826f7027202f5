#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/data/json/JsonNode.h"

namespace meta {

// Whether the player is asked before a level in progress is left, and before a new one takes its place.
class LevelConfirmationSettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override {
        const engine::JsonNode root = engine::JsonNode::Parse(json);
        LeaveConfirmation = root["leave_level_confirmation"].AsBool();
        NewLevelConfirmation = root["start_new_level_confirmation"].AsBool();
    }

    bool LeaveConfirmation = false;
    bool NewLevelConfirmation = false;
};

}  // namespace meta
