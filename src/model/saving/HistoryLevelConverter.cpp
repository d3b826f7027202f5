/*
 * Saves the undo history as an array with one element per group, and rebuilds it from that array
 * or from its older form. A group of one step is written as a plain object, a larger one as an
 * object with an "items" array. While reading, ReadItem checks each step against the grid it
 * names, and ReadJson then decides whether the group as a whole is kept. That decision looks at
 * the present state of the cells, so their values must be in the level before the history is read.
 */
#include "model/saving/HistoryLevelConverter.h"

#include <algorithm>

#include "engine/data/json/JsonExtensions.h"
#include "model/LevelInfo.h"
#include "model/SudokuGrid.h"
#include "model/saving/SaveHelper.h"

namespace model {

using namespace engine;

namespace {

void WriteItem(JsonWriter& writer, const HistoryItem& item) {
    const JsonObjectScope scope = WriteObject(writer);
    WriteProperty(writer, "grid", item.grid);
    WriteProperty(writer, "index", item.index);
    // Zero members are left out to keep the text short. The symbol is stored as the mask itself,
    // notes as characters: the set of 2, 5 and 9 becomes "259".
    if (item.symbol != 0) WriteProperty(writer, "symbol", item.symbol);
    if (item.notes != 0) WriteProperty(writer, "notes", SaveHelper::BitsToValuesString(item.notes));
    if (item.allNotes != 0) WriteProperty(writer, "all_notes", SaveHelper::BitsToValuesString(item.allNotes));
}

// The old form holds the symbol as a character, of which the first is turned into a mask; an empty
// text means a cleared cell. The newer form holds the mask as a number.
int ReadSymbol(const Json& json, bool isLegacy) {
    if (!isLegacy) return json.Get<int>("symbol");
    const std::string text = json.Get<std::string>("symbol_info");
    return text.empty() ? 0 : SaveHelper::CharToBits(text[0]);
}

// Adds nothing for an element without a cell. Throws for a cell or a value that the level does not have.
void ReadItem(const Json& json, const LevelInfo& level, bool isLegacy, HistoryGroup& group) {
    const Json* index = json.Find("index");
    if (!index) return;
    const auto readNotes = [&](std::string_view name) {
        return SaveHelper::ValuesStringToBits(json.Get<std::string>(name));
    };
    HistoryItem item = {.grid = json.Get<int>("grid"), .index = index->As<int>()};
    // The grid has to be found first, since the bounds of the cell, the given value and the range
    // of the masks all come from it.
    const PerGridData& grid = level.AllGrids().at(item.grid);
    if (item.index < 0 || item.index >= grid.TotalElements())
        throw JsonError("a step back leads off the grid");
    item.symbol = grid.Grid().Checked(ReadSymbol(json, isLegacy));
    // A given cell may only appear with its own value. If the problem holds mask 4 there, a step
    // with 4 passes, while one with 8 or with 0 throws.
    const int given = grid.Problem()[item.index];
    if (given != 0 && item.symbol != given) throw JsonError("a step back changes a given value");
    // Only the player's notes changed their name between the two forms.
    item.notes = grid.Grid().Checked(readNotes(isLegacy ? "note_info" : "notes"));
    item.allNotes = grid.Grid().Checked(readNotes("all_notes"));
    group.items.push_back(item);
}

}  // namespace

void HistoryLevelConverter::WriteJson(JsonWriter& writer, const LevelInfo& level) {
    const JsonObjectScope history = WriteArray(writer, "history");
    for (const HistoryGroup& group : level.history.Items()) {
        // An empty group leaves no trace in the text.
        if (group.items.size() == 1) {
            WriteItem(writer, group.items.front());
        } else if (!group.items.empty()) {
            const JsonObjectScope scope = WriteObject(writer);
            const JsonObjectScope items = WriteArray(writer, "items");
            for (const HistoryItem& item : group.items) WriteItem(writer, item);
        }
    }
}

void HistoryLevelConverter::ReadJson(const Json& root, LevelInfo& level, int version) {
    // A save without a version number arrives here as -1 and so counts as old.
    const bool isLegacy = version <= 0;
    const Json* history = root.Find(isLegacy ? "histories" : "history");
    if (!history || !history->IsArray()) return;
    // As in play, nothing leads back behind a right value: its digit would be counted twice.
    const auto isRight = [&](const HistoryItem& item) {
        return level.AllGrids().at(item.grid)[item.index].SymbolInfo().IsRightSolution();
    };
    for (const Json& element : history->Items()) {
        HistoryGroup group;
        const Json* items = element.Find("items");
        const bool isGroup = items && items->IsArray();
        if (isGroup) {
            for (const Json& item : items->Items()) ReadItem(item, level, isLegacy, group);
        } else {
            ReadItem(element, level, isLegacy, group);
        }
        // One step on a right value drops the whole group, because its steps are taken back
        // together: of three steps with one such cell, none is kept.
        if (std::ranges::any_of(group.items, isRight)) continue;
        // A plain element that had no cell adds no group, whereas an "items" element adds one even
        // if it came out empty.
        if (isGroup || !group.items.empty()) level.history.AddGroup(std::move(group));
    }
}

}  // namespace model
