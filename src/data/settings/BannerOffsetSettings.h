#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/data/json/JsonNode.h"

namespace data {

// Room for a banner below the panel of the game screen.
class BannerOffsetSettings final : public BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override {
        const engine::JsonNode root = engine::JsonNode::Parse(json);
        enabled = root["enabled"].AsBool();
        offset = root["offset"].AsFloat();
    }

    bool enabled = false;
    float offset = 0;  // in units that do not depend on the screen's density
};

}  // namespace data
