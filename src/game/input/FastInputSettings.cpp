/*
 * Fills the fast input settings from JSON text; the hold duration becomes one second whatever the
 * text holds.
 */
#include "game/input/FastInputSettings.h"

#include "engine/data/json/JsonNode.h"

namespace game {

void FastInputSettings::Parse(std::string_view json) {
    const engine::JsonNode root = engine::JsonNode::Parse(json);
    Enabled = root["enabled"].AsBool();
    AutoSwitchEnabled = root["auto_switch_next_number"].AsBool();
    HoldDuration = 1;
}

}  // namespace game
