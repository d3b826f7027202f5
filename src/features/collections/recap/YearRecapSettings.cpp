/*
 * Reads from JSON whether the recap is on and how many days a player needs for it.
 */
#include "features/collections/recap/YearRecapSettings.h"

#include "data/settings/Validation.h"
#include "engine/data/json/JsonNode.h"

namespace recap {

void YearRecapSettings::Parse(std::string_view text) {
    const engine::JsonNode json = engine::JsonNode::Parse(text);
    Enabled = json["enabled"].AsBool();
    // The 30 equals the default of `MinDays`.
    MinDays = data::Validation::ValidateLowerBound(json["minDays"].AsInt(), 1, 30);
}

}  // namespace recap
