#pragma once

#include <string_view>

#include "features/events/rewards/RewardTable.h"

namespace engine {
class Json;
class JsonNode;
}  // namespace engine

// Reads prizes from settings (`JsonNode`) and, in just the same way, from saved data (`Json`).
namespace events::RewardsParser {

// Parses {"hint": 2, "bonus_live": 1}. Unknown names and amounts below 1 give nothing.
RewardsBundle ParseBundle(const engine::JsonNode& node, analytics::SourceTypes sourceType,
                          const std::string& sourceName);
RewardsBundle ParseBundle(const engine::Json& saved, analytics::SourceTypes sourceType,
                          const std::string& sourceName);

// Parses {"1": bundle, "2-3": bundle}. Throws unless the places ascend from 1 without a gap or an overlap.
RewardTable ParseTable(const engine::JsonNode& node, analytics::SourceTypes sourceType,
                       const std::string& sourceName);
RewardTable ParseTable(const engine::Json& saved, analytics::SourceTypes sourceType,
                       const std::string& sourceName);
// These replace the prizes of a table that knows its source already.
RewardTable& ParseTable(const engine::JsonNode& node, RewardTable& table);
RewardTable& ParseTable(const engine::Json& saved, RewardTable& table);

// Parses "4", "2-5" or "5 - 2". Throws for anything else.
RewardTable::PlaceRange ParseRange(std::string_view text);
// Throws unless the range follows right after the previous one.
void ValidatePlaceRange(RewardTable::PlaceRange range, RewardTable::PlaceRange previousRange,
                        std::string_view name);

}  // namespace events::RewardsParser
