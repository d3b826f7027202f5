/*
 * Reads the remote settings for daily puzzles from JSON: when difficulty rises, and which level
 * sets can be downloaded.
 */
#include "meta/daily/levels/DailyLevelsSettings.h"

#include "engine/data/json/JsonNode.h"
#include "model/ComplexityNames.h"

namespace daily {

using engine::JsonNode;

void DailySettings::Parse(std::string_view json) {
    SudokuToIncDifficulty = JsonNode::Parse(json)["sudoku_to_inc_difficulty"].AsInt();
}

void DailyLevelsSettings::Parse(std::string_view json) {
    using enum model::ComplexityType;
    const JsonNode root = JsonNode::Parse(json);
    // The text is parsed before the old sets are cleared, so an exception from the parser leaves
    // them in place.
    ComplexityItems.clear();
    for (const model::ComplexityType difficulty : {Medium, Hard, Expert}) {
        if (const auto item = data::ComplexityItem::Read(root, "daily_" + model::LowerName(difficulty))) {
            ComplexityItems.emplace(difficulty, *item);
        }
    }
}

// The pointer leads into the map and is valid only until the next Parse clears it.
const data::ComplexityItem* DailyLevelsSettings::GetSettings(model::ComplexityType difficulty) const {
    const auto found = ComplexityItems.find(difficulty);
    return found == ComplexityItems.end() ? nullptr : &found->second;
}

}  // namespace daily
