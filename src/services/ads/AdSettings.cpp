/*
 * Reads the ad settings from JSON text.
 */
#include "services/ads/AdSettings.h"

#include "engine/data/json/JsonNode.h"

namespace ads {

using engine::JsonNode;

void AdSettings::Parse(std::string_view text) {
    const JsonNode json = JsonNode::Parse(text);
    // Inserting only adds, so names from an earlier parse would otherwise stay disabled.
    DisablePlacements.clear();
    for (const JsonNode& name : json["disabled_placements"].Children())
        DisablePlacements.insert(name.Value());
    const JsonNode rewarded = json["rewarded"].AsObject();
    // Without a "rewarded" object the timeout is 0, which switches it off.
    RewardedConfig.HideTimeout = rewarded ? rewarded["hide_timeout"].AsFloat() : 0;
}

}  // namespace ads
