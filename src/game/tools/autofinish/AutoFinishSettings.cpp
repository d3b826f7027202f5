/*
 * Reads the thresholds for the finishing offer from JSON and looks them up. The form of an entry's
 * name decides which of two maps takes it: a name with an x is a size, any other a game mode.
 */
#include "game/tools/autofinish/AutoFinishSettings.h"

#include <stdexcept>

#include "engine/base/Numbers.h"
#include "engine/base/Text.h"
#include "engine/data/json/JsonNode.h"

namespace game {

using namespace engine;

namespace {

int ReadLength(std::string_view text, const std::string& name) {
    // Blanks around the number are allowed, so "6 x 8" reads as 6 and 8. The error quotes the
    // whole name, not just the failing half.
    if (const std::optional<int> length = ParseInt(Trim(text))) return *length;
    throw std::invalid_argument("Invalid size " + name);
}

}  // namespace

void AutoFinishSettings::Parse(std::string_view json) {
    const JsonNode root = JsonNode::Parse(json);
    Enabled = root["enabled"].AsBool();
    EnabledOnTutorialLevel = root["on_tutorial_level"].AsBool();
    const auto counts = root["empty_cells_count"].Members();
    if (counts.empty()) throw std::invalid_argument("No thresholds provided for empty_cells_count");
    for (const auto& [name, node] : counts) {
        const int count = node.AsInt();
        // Negative counts have to be refused because the lookups return -1 for "no entry". Zero is
        // a valid threshold.
        if (count < 0) throw std::invalid_argument("Invalid threshold for " + name);
        const std::size_t split = name.find('x');
        if (split == std::string::npos) {
            EmptyCellsByGameMode.insert_or_assign(name, count);
        } else {
            const std::string_view text = name;
            // For "9x9" the split is at 1, both halves give 9, and the key is {9, 9}. The order
            // matters: "6x8" does not serve a level of 8 by 6.
            EmptyCellsBySizeCount[{ReadLength(text.substr(0, split), name),
                                   ReadLength(text.substr(split + 1), name)}] = count;
        }
    }
}

int AutoFinishSettings::GetEmptyCellsCount(std::string_view gameMode) const {
    const auto found = EmptyCellsByGameMode.find(gameMode);
    return found == EmptyCellsByGameMode.end() ? -1 : found->second;
}

int AutoFinishSettings::GetEmptyCellsCount(model::Point size) const {
    const auto found = EmptyCellsBySizeCount.find({size.x, size.y});
    return found == EmptyCellsBySizeCount.end() ? -1 : found->second;
}

}  // namespace game
