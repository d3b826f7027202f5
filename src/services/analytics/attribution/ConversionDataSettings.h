#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/data/json/JsonNode.h"
#include "services/analytics/conversion/IConversionDataProvider.h"

namespace analytics {

// Names the source of an install whose referrer does not do so itself.
class ConversionDataSettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override {
        for (const engine::JsonNode& source : engine::JsonNode::Parse(json)["sources"].Children()) {
            const std::string searchValue = source["search_value"].Value();
            // An empty search value is skipped, since it would match every referrer.
            if (!searchValue.empty()) MediaSourcesMap[searchValue] = source["analytics_name"].Value();
        }
    }

    conversion::TargetMediaSources MediaSourcesMap;
};

}  // namespace analytics
