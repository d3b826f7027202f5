/*
 * Reads the difficulty settings from JSON and checks each number against bounds, with a fallback
 * for values that do not fit. The order matters: the maximum limits the minimum, both limit the
 * default modifier, and that one is the fallback for the adaptive values.
 */
#include "features/events/difficulty/EventsDifficultySettings.h"

#include "data/settings/Validation.h"
#include "engine/data/json/JsonNode.h"
#include "model/ComplexityNames.h"

namespace events {

void EventsDifficultySettings::Parse(std::string_view json) {
    using namespace data::Validation;
    constexpr float Least = 0.1F;
    // A fresh object supplies the fallbacks, because the members may already hold values from an
    // earlier Parse.
    const EventsDifficultySettings defaults;
    const engine::JsonNode root = engine::JsonNode::Parse(json);
    // Reads the two bounds from the members when it is called, so it may be used only after both
    // are set.
    const auto modifierAt = [this](const engine::JsonNode& node, float byDefault) {
        return ValidateRange(node.AsFloat(), MinDifficultyModifier, MaxDifficultyModifier, byDefault);
    };

    MaxDifficultyModifier =
        ValidateLowerBound(root["max_modifier"].AsFloat(), Least, defaults.MaxDifficultyModifier);
    MinDifficultyModifier = ValidateRange(root["min_modifier"].AsFloat(), Least, MaxDifficultyModifier,
                                          defaults.MinDifficultyModifier);
    DefaultDifficultyModifier = modifierAt(root["default_modifier"], defaults.DefaultDifficultyModifier);
    // Change adds both steps, so the sign carries the direction: a decrease of -0.5 takes 1.75 to
    // 1.25.
    DefaultIncrease = ValidateLowerBound(root["default_increase"].AsFloat(), 0.0F, defaults.DefaultIncrease);
    DefaultDecrease = ValidateUpperBound(root["default_decrease"].AsFloat(), 0.0F, defaults.DefaultDecrease);
    AdaptiveModifier = root["adaptive_modifier"].AsBool();
    AdaptiveChange = root["adaptive_change"].AsBool();
    for (const auto difficulty : engine::EnumExtensions<model::ComplexityType>::EnumsArray()) {
        AdaptiveDifficultyValues[difficulty] =
            modifierAt(root["adaptive_values"][model::LowerName(difficulty)], DefaultDifficultyModifier);
    }
}

}  // namespace events
