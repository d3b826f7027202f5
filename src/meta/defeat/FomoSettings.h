#pragma once

#include <string>
#include <vector>

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/data/json/JsonNode.h"

namespace meta {

// Whether the player is warned of what he loses by giving up, and of what first.
class FomoSettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override {
        const engine::JsonNode root = engine::JsonNode::Parse(json);
        Enabled = root["enabled"].AsBool();
        Priorities.clear();
        for (const engine::JsonNode& type : root["priority"].AsArray().Children())
            Priorities.push_back(type.Value());
    }

    bool Enabled = false;
    std::vector<std::string> Priorities;  // other types are never shown
};

}  // namespace meta
