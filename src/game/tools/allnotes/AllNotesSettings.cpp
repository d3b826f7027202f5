/*
 * Reads the settings of the notes aid from JSON: two switches and the set of difficulties that
 * turn it off.
 */
#include "game/tools/allnotes/AllNotesSettings.h"

#include "engine/base/EnumExtensions.h"
#include "engine/base/Text.h"
#include "engine/data/json/JsonNode.h"

namespace game {

using namespace engine;

void AllNotesSettings::Parse(std::string_view json) {
    const JsonNode root = JsonNode::Parse(json);
    Enabled = root["enabled"].AsBool();
    IsTutorialNeeded = root["show_tutorial"].AsBool();
    for (const JsonNode& node : root["off_if_difficulty"].Children()) {
        const std::string name = node.Value();
        // The name is looked up with a capital first letter: "hard" becomes "Hard". For an empty
        // name substr starts at 0, since a start of 1 would throw.
        DisabledDifficulties.insert(EnumExtensions<model::ComplexityType>::GetEnumType(
            ToUpper(name.substr(0, 1)) + name.substr(!name.empty())));
    }
}

}  // namespace game
