#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/data/json/JsonNode.h"

namespace data {

// Whether a new record is celebrated.
class RecordSettings final : public BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override {
        enabled = engine::JsonNode::Parse(json)["enabled"].AsBool();
    }

    bool enabled = false;
};

}  // namespace data
