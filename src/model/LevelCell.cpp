/*
 * Passes changes of a cell to the data that it shares with its twins and, for values, to the live
 * grid of its own level grid. Most setters then mark the shared data dirty, so one change makes
 * all twins due for drawing. MakeTwins is what merges the shared data, and the cells in its lists
 * are plain pointers, so a cell must keep its address once it has twins.
 */
#include "model/LevelCell.h"

#include <algorithm>

#include "model/PerGridData.h"
#include "model/SudokuGrid.h"

namespace model {

LevelCell::LevelCell(PerGridData& gridData, int index, Place position, bool isPartOfPattern)
    : _gridData(gridData), _index(index), _position(position), _isPartOfPattern(isPartOfPattern) {
    // Each cell starts with data of its own and an empty list of twins.
    _shared = std::make_shared<SharedData>(
        model::SymbolInfo(gridData.Problem()[index], gridData.Solution()[index], gridData.Grid()[index]));
}

void LevelCell::MakeTwins(LevelCell& first, LevelCell& second) {
    // The data of the first cell wins, unless only the second has twins. If A and B are twins
    // already and C is alone, joining C and A keeps their data and gives the list A, B, C.
    const bool secondStays = first.Twins().empty() && !second.Twins().empty();
    const std::shared_ptr<SharedData> shared = (secondStays ? second : first)._shared;
    // This is a copy, since the loop replaces the shared data that owns the original list.
    std::vector<LevelCell*> cells = (secondStays ? first : second).Twins();
    cells.insert(cells.end(), {&first, &second});
    for (LevelCell* cell : cells) {
        cell->_shared = shared;
        if (std::ranges::find(shared->twins, cell) == shared->twins.end()) shared->twins.push_back(cell);
    }
}

bool LevelCell::Intersects(const LevelCell& other) const {
    return _position.x == other._position.x || _position.y == other._position.y ||
           _position.z == other._position.z;
}

void LevelCell::SetBlocked(bool isBlocked) {
    _shared->isBlocked = isBlocked;
    SetDirty(true);
}

SelectType LevelCell::GetBackgroundSelectionType() const {
    using enum model::SelectType;
    const model::SelectType type = SelectType();
    // Selected, Error, SameNumber and ErrorCause are strong enough to hide the pattern.
    const bool isWeak = type == None || type == Intersection || type == Pattern;
    return isWeak && IsPartOfPattern() ? Pattern : type;
}

bool LevelCell::WriteValue(int mask) {
    // A refused value leaves the live grid as it was, and SetValue then does not mark the cell
    // dirty.
    if (!SymbolInfo().SetValue(mask)) return false;
    _gridData.Grid().SetValue(_index, mask);
    return true;
}

void LevelCell::SetValue(int mask) {
    if (WriteValue(mask)) SetDirty(true);
}

void LevelCell::SetValueSilent(int mask) {
    WriteValue(mask);
    // The mark of success is cleared even if the value was refused.
    SymbolInfo().succeededLastTime = false;
}

void LevelCell::Erase() {
    SymbolInfo().Erase();
    _gridData.Grid().RemoveValue(_index);
    SetDirty(true);
}

void LevelCell::ToggleNote(int mask) {
    SymbolInfo().ToggleNote(mask);
    SetDirty(true);
}

void LevelCell::SetNotes(int mask) {
    SymbolInfo().notes = mask;
    SetDirty(true);
}

void LevelCell::SetAllNotes(int mask) {
    SymbolInfo().allNotes = mask;
    SetDirty(true);
}

void LevelCell::SetAllNotesActive(bool isActive) {
    SymbolInfo().allNotesActive = isActive;
    SetDirty(true);
}

void LevelCell::RemoveNoteFromAllSets(int mask) {
    SymbolInfo().RemoveNoteFromAllSets(mask);
    SetDirty(true);
}

void LevelCell::ClearNotes() {
    SymbolInfo().ClearNotes();
    SetDirty(true);
}

void LevelCell::Restart() {
    SymbolInfo().Restart();
    SetDirty(true);
}

}  // namespace model
