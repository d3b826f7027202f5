/*
 * Fills the rating settings from a JSON text.
 */
#include "meta/rateus/RateUsSettings.h"

#include "data/settings/Validation.h"
#include "engine/data/json/JsonNode.h"

namespace meta {

void RateUsSettings::Parse(std::string_view text) {
    const engine::JsonNode json = engine::JsonNode::Parse(text);
    RepeatLevels = data::Validation::ValidateLowerBound(json["repeat_levels"].AsInt(), 1, 50);
    const std::string type = json["type"].Value();
    // The match is exact, and whatever is neither of the two names becomes Custom, so "Native"
    // with a capital letter does, too.
    Type = type == "native"              ? RateUsType::Native
           : type == "custom_and_native" ? RateUsType::Combined
                                         : RateUsType::Custom;
}

}  // namespace meta
