/*
 * Saves what stands in each grid: the values as one string with a character per cell, the notes as
 * a list of entries for the cells that have some. The first grid lies directly in "state", further
 * ones in "extra_grids" with their index. Reading handles this form and the flat one of old
 * releases, which knows a single grid. Masks pass through Checked of their grid before they are
 * stored, and the filled symbols are updated once at the end, when all values are in place.
 */
#include "model/saving/LevelStateConverter.h"

#include <fmt/format.h>

#include "engine/base/Numbers.h"
#include "engine/data/json/JsonExtensions.h"
#include "model/LevelInfo.h"
#include "model/SudokuGrid.h"
#include "model/saving/SaveHelper.h"

namespace model {

using namespace engine;

namespace {

// Selects either the player's notes or the automatic ones.
using NoteSet = int SymbolInfo::*;

// The pointer to a member picks the mask to write, so one loop serves both kinds of notes.
void WriteNotes(JsonWriter& writer, std::string_view name, const PerGridData& grid, NoteSet set) {
    const JsonObjectScope notes = WriteArray(writer, name);
    for (const LevelCell& cell : grid.Cells()) {
        const int mask = cell.SymbolInfo().*set;
        // A cell without an entry has no notes when the level is read back.
        if (mask == 0) continue;
        writer.Value(fmt::format("{}:{}", cell.Index(), SaveHelper::BitsToValuesString(mask)));
    }
}

void WriteGrid(JsonWriter& writer, const PerGridData& grid) {
    WriteProperty(writer, "current_solution", SaveHelper::ToValuesString(grid.Grid()));
    WriteNotes(writer, "notes", grid, &SymbolInfo::notes);
    // Both flags are written only when set; ReadValues takes an absent one as false.
    if (grid.allNotesActivated) WriteProperty(writer, "all_notes_activated", true);
    if (grid.allNotesActive) WriteProperty(writer, "all_notes_active", true);
    // What the player has struck out of them stays so while they are switched off.
    if (grid.allNotesActivated || grid.allNotesActive)
        WriteNotes(writer, "all_notes", grid, &SymbolInfo::allNotes);
}

void SetNotes(PerGridData& grid, int cell, NoteSet set, std::string_view values) {
    // The set is replaced, not extended: after two entries for one cell, the later one counts.
    grid[cell].SymbolInfo().*set = grid.Grid().Checked(SaveHelper::ValuesStringToBits(values));
}

// Reads entries such as "40:259": the cell and its notes.
void ReadNotes(const Json& json, std::string_view name, PerGridData& grid, NoteSet set) {
    const Json* notes = json.Find(name);
    if (!notes || !notes->IsArray()) return;
    for (const Json& entry : notes->Items()) {
        const std::string text = entry.As<std::string>();
        const std::size_t colon = text.find(':');
        // An entry without a colon or with an unreadable cell number is skipped. Unknown
        // characters among the values, however, throw and end the reading of the level.
        if (colon == std::string::npos) continue;
        // In "40:259" the colon is at position 2, so "40" is parsed as the cell and "259" goes on
        // to SetNotes.
        const std::optional<int> cell = ParseInt(std::string_view(text).substr(0, colon));
        if (cell) SetNotes(grid, *cell, set, std::string_view(text).substr(colon + 1));
    }
}

void ReadLegacyNotes(const Json& json, std::string_view name, PerGridData& grid, NoteSet set) {
    const Json* notes = json.Find(name);
    if (!notes || !notes->IsArray()) return;
    for (const Json& entry : notes->Items()) {
        // Old entries are objects such as {"index": 40, "value": "259"}; one that lacks either
        // member is skipped.
        const Json* cell = entry.Find("index");
        const Json* values = entry.Find("value");
        if (cell && values) SetNotes(grid, cell->As<int>(), set, values->As<std::string>());
    }
}

void ReadValues(const Json& json, PerGridData& grid) {
    grid.allNotesActivated = json.Get<bool>("all_notes_activated");
    grid.allNotesActive = json.Get<bool>("all_notes_active");
    // Tells a save that never stored the automatic notes from one whose list is merely empty.
    // WriteGrid writes the list whenever the notes are activated, even with no entries.
    grid.lacksAllNotes = grid.allNotesActivated && !json.Find("all_notes");
    const std::string values = json.Get<std::string>("current_solution");
    // The position in the string is the cell index, so a shorter string leaves the remaining cells
    // as they are in the new level.
    for (int cell = 0; cell < static_cast<int>(values.size()); ++cell) {
        const int mask = grid.Grid().Checked(SaveHelper::CharToBits(values[cell]));
        // Empty cells are skipped: "50" sets cell 0 and does not touch cell 1.
        if (mask != 0) grid[cell].SetValueSilent(mask);
    }
}

void ReadGrid(const Json& json, PerGridData& grid) {
    ReadValues(json, grid);
    ReadNotes(json, "notes", grid, &SymbolInfo::notes);
    ReadNotes(json, "all_notes", grid, &SymbolInfo::allNotes);
}

void ReadState(const Json& state, LevelInfo& level) {
    ReadGrid(state, level.AllGrids().at(0));
    const Json* extraGrids = state.Find("extra_grids");
    if (!extraGrids || !extraGrids->IsArray()) return;
    for (const Json& extra : extraGrids->Items()) {
        // The saved index selects the grid, not the place in the array, so the entries may come in
        // any order.
        ReadGrid(extra, level.AllGrids().at(extra["index"].As<int>()));
    }
}

void ReadLegacyState(const Json& root, PerGridData& grid) {
    ReadValues(root, grid);
    ReadLegacyNotes(root, "note_items", grid, &SymbolInfo::notes);
    ReadLegacyNotes(root, "all_notes", grid, &SymbolInfo::allNotes);
}

}  // namespace

void LevelStateConverter::WriteJson(JsonWriter& writer, const LevelInfo& level) {
    const JsonObjectScope state = WriteObject(writer, "state");
    WriteGrid(writer, level.AllGrids().at(0));
    // A level with one grid gets no "extra_grids" member, which ReadState accepts.
    if (level.AllGrids().size() < 2) return;
    const JsonObjectScope extraGrids = WriteArray(writer, "extra_grids");
    for (std::size_t i = 1; i < level.AllGrids().size(); ++i) {
        const JsonObjectScope extra = WriteObject(writer);
        // ReadState uses this number as a position in AllGrids(), so Index() of a grid has to
        // match its place there.
        WriteProperty(writer, "index", level.AllGrids()[i].Index());
        WriteGrid(writer, level.AllGrids()[i]);
    }
}

void LevelStateConverter::ReadJson(const Json& root, LevelInfo& level, int version) {
    if (version >= 1) {
        ReadState(root["state"], level);
    } else {
        ReadLegacyState(root, level.AllGrids().at(0));
    }
    // This has to follow the reading of all values, as it works from what the cells then hold.
    for (PerGridData& grid : level.AllGrids()) grid.UpdateFilledSymbols();
}

}  // namespace model
