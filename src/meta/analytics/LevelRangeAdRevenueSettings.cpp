/*
 * Reads the remote JSON into the public fields and checks both numbers against their lower bounds
 * as it goes.
 */
#include "meta/analytics/LevelRangeAdRevenueSettings.h"

#include "data/settings/Validation.h"
#include "engine/data/json/JsonNode.h"

namespace meta {

void LevelRangeAdRevenueSettings::Parse(std::string_view json) {
    using data::Validation::ValidateLowerBoundOrThrow;
    const engine::JsonNode root = engine::JsonNode::Parse(json);
    enabled = root["enabled"].AsBool();
    rangeStart = ValidateLowerBoundOrThrow(root["range_start"].AsInt(), 1, "range_start");
    // A size of 0 passes here, while a start of 0 throws.
    rangeSize = ValidateLowerBoundOrThrow(root["range_size"].AsInt(), 0, "range_size");
}

}  // namespace meta
