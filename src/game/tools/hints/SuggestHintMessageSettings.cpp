/*
 * Fills the reminder settings from JSON, passing each number through validation before it is
 * stored.
 */
#include "game/tools/hints/SuggestHintMessageSettings.h"

#include "data/settings/Validation.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Text.h"
#include "engine/data/json/JsonNode.h"

namespace game {

using namespace engine;

namespace {

int ReadSeconds(const JsonNode& node) {
    return data::Validation::ValidateLowerBound(node.AsInt(), 1, 30);
}

}  // namespace

void SuggestHintMessageSettings::Parse(std::string_view json) {
    using Difficulties = EnumExtensions<model::ComplexityType>;
    const JsonNode root = JsonNode::Parse(json);
    Enabled = root["enabled"].AsBool();
    // Has to be read before the loop below, which copies it to each difficulty without a value of
    // its own.
    DefaultUserInactiveTime = ReadSeconds(root["default_user_inactive_time"]);
    ShowHintAfterMistakeChance =
        data::Validation::ValidateRange(root["show_hint_after_mistake_chance"].AsFloat(), 0.0F, 1.0F, 0.5F);
    for (const model::ComplexityType difficulty : Difficulties::EnumsArray()) {
        const JsonNode own = root["override"][ToLower(Difficulties::ToString(difficulty))];
        // With a default of 40 and an override of 20 for one difficulty, that one gets 20 and the
        // others 40.
        Override[difficulty] = own ? ReadSeconds(own) : DefaultUserInactiveTime;
    }
}

}  // namespace game
