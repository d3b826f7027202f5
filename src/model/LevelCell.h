#pragma once

#include <memory>
#include <vector>

#include "model/SymbolInfo.h"

namespace model {

class PerGridData;

// How a cell is highlighted.
enum class SelectType { None, Selected, Error, Intersection, SameNumber, ErrorCause, Pattern };

// One cell of one grid of a level. Where grids overlap, the cells on one place are twins: they share their
// value, notes, highlight and marks.
class LevelCell {
public:
    struct Place {
        int x;  // column
        int y;  // row
        int z;  // number of the box
        friend bool operator==(const Place&, const Place&) = default;
    };

    LevelCell(PerGridData& gridData, int index, Place position, bool isPartOfPattern);
    // Makes two cells twins, which from now on are shown and changed as one.
    static void MakeTwins(LevelCell& first, LevelCell& second);

    PerGridData& GridData() const { return _gridData; }
    int Index() const { return _index; }
    const Place& Position() const { return _position; }
    bool IsPartOfPattern() const { return _isPartOfPattern; }
    // Returns true if the cells share a row, column or box. A cell intersects itself, too.
    bool Intersects(const LevelCell& other) const;

    const model::SymbolInfo& SymbolInfo() const { return _shared->symbolInfo; }
    model::SymbolInfo& SymbolInfo() { return _shared->symbolInfo; }
    // Returns all cells on this place, this one included, that of the lowest grid first. The list is empty
    // for a cell without twins.
    const std::vector<LevelCell*>& Twins() const { return _shared->twins; }
    // Calls the action for every cell on this place, also when it is the only one.
    template <class Action>
    void ForEachTwin(const Action& action) {
        if (Twins().empty()) return action(*this);
        for (LevelCell* twin : Twins()) action(*twin);
    }

    // Returns true if the views must draw the cell anew.
    bool IsDirty() const { return _shared->isDirty; }
    void SetDirty(bool isDirty) { _shared->isDirty = isDirty; }
    // Returns true if the tutorial keeps the player from touching the cell.
    bool IsBlocked() const { return _shared->isBlocked; }
    void SetBlocked(bool isBlocked);
    model::SelectType SelectType() const { return _shared->selectType; }
    void SetSelectType(model::SelectType type) { _shared->selectType = type; }
    // Returns the highlight that colours the background, where a pattern shows through weaker ones.
    model::SelectType GetBackgroundSelectionType() const;

    // These write into the live grid as well, and through it into overlapping ones.
    void SetValue(int mask);
    void SetValueSilent(int mask);  // as a saved level does: nothing to draw or to announce
    void Erase();

    void ToggleNote(int mask);
    void SetNotes(int mask);
    void SetAllNotes(int mask);
    void SetAllNotesActive(bool isActive);
    void RemoveNoteFromAllSets(int mask);
    void ClearNotes();
    // Resets only the cell. The level restores the live grid itself.
    void Restart();

private:
    struct SharedData {
        explicit SharedData(const model::SymbolInfo& info) : symbolInfo(info) {}

        bool isDirty = true;
        bool isBlocked = false;
        model::SymbolInfo symbolInfo;
        model::SelectType selectType = SelectType::None;
        std::vector<LevelCell*> twins;
    };

    bool WriteValue(int mask);

    PerGridData& _gridData;
    int _index;
    Place _position;
    bool _isPartOfPattern;
    std::shared_ptr<SharedData> _shared;
};

}  // namespace model
