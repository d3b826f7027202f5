#pragma once

#include <vector>

#include "model/LevelCell.h"
#include "model/constraints/GridsIntersection.h"

namespace model {

class SudokuGrid;
struct SudokuGridData;

// One grid of a level in play: its cells, and how often each value stands where it belongs, from which one
// sees that the grid is complete.
class PerGridData {
public:
    PerGridData(const SudokuGridData& data, const SudokuGrid& problem, const SudokuGrid& solution);
    PerGridData(const PerGridData&) = delete;
    PerGridData& operator=(const PerGridData&) = delete;

    // Returns the cells that two grids share, as their numbers in both.
    static GridsIntersection Intersection(const PerGridData& parent, const PerGridData& child);
    GridsIntersection Intersection(const PerGridData& other) const { return Intersection(*this, other); }

    int Index() const { return _index; }
    // Returns where the grid's first cell lies, counted from that of the level's first grid.
    Point Offset() const { return _offset; }
    // Returns the values that the player sees.
    SudokuGrid& Grid() const { return _grid; }
    const SudokuGrid& Problem() const { return _problem; }
    const SudokuGrid& Solution() const { return _solution; }
    int Size() const;
    Point QuadSize() const;
    int TotalElements() const { return static_cast<int>(_cells.size()); }

    // Returns the cells row by row.
    std::vector<LevelCell>& Cells() { return _cells; }
    const std::vector<LevelCell>& Cells() const { return _cells; }
    LevelCell& operator[](int cell) { return _cells.at(cell); }

    // These say whether the aid that writes all notes has been used in this grid, and whether its notes are
    // shown now.
    bool allNotesActivated = false;
    bool allNotesActive = false;
    // This says that the level comes from an earlier version, which did not save the aid's notes while they
    // were switched off.
    bool lacksAllNotes = false;

    // Counts the value when it is the right one.
    void TryFillSymbol(const SymbolInfo& symbolInfo);
    void UpdateFilledSymbols();
    int GetFilled(int mask) const;
    int CountRemaining(int mask) const { return Size() - GetFilled(mask); }
    // Returns true if the value stands in all its cells, and also for a mask that is no value of this grid.
    bool IsAllFoundSymbols(int mask) const;
    bool IsSolved() const;
    // Returns the first cell that is empty or wrong, or null.
    LevelCell* FindWrongCell();
    void Restart();

private:
    const int* CountOf(int mask) const;

    std::vector<int> _symbols;  // right cells by value
    int _index;
    Point _offset;
    SudokuGrid& _grid;
    const SudokuGrid& _problem;
    const SudokuGrid& _solution;
    std::vector<LevelCell> _cells;
};

}  // namespace model
