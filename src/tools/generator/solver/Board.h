#pragma once

#include <memory>
#include <vector>

#include "tools/generator/solver/Layout.h"

namespace generator {

// The values of all grids of a puzzle, laid out flat: what the generator works on. It holds what the game's
// grid holds, but copies in a few nanoseconds and always has the candidates of every cell at hand, of which
// a generated level takes millions.
class Board {
public:
    // Makes a board with the grid's values.
    explicit Board(const model::SudokuGrid& grid);
    // Writes the values into a grid of the same layout.
    void CopyTo(model::SudokuGrid& grid) const;

    const Layout& Shape() const { return *_layout; }
    int GridsCount() const { return static_cast<int>(_layout->Grids().size()); }

    // Cells are numbered through all grids here.
    Mask operator[](int cell) const { return _numbers[cell]; }
    // Returns the values that may still be written into the cell. A filled cell has none.
    Mask GetPossibleValues(int cell) const { return _possible[cell]; }
    // Returns the values that are missing in the unit.
    Mask PossibleValues(const Unit& unit) const { return _missing[unit.number]; }
    void SetValue(int cell, Mask value);
    void RemoveValue(int cell);
    void Clear();

private:
    friend class BoardGrid;
    void FindPossibleValues(int cell);

    std::shared_ptr<const Layout> _layout;
    std::vector<Mask> _numbers;
    std::vector<Mask> _possible;
    std::vector<Mask> _missing;
};

// One grid of a board. Cells are numbered within it.
class BoardGrid {
public:
    BoardGrid(Board& board, int index) : _board(board), _layout(board.Shape().Grids()[index]) {}

    const GridLayout& Shape() const { return _layout; }
    int Size() const { return _layout.Size(); }
    int TotalElements() const { return _layout.TotalElements(); }
    const std::vector<Unit>& Units() const { return _layout.units; }
    std::span<const Unit> UnitsOf(UnitKind kind) const { return _layout.UnitsOf(kind); }

    Mask operator[](int cell) const { return _board._numbers[_layout.firstCell + cell]; }
    Mask GetPossibleValues(int cell) const { return _board._possible[_layout.firstCell + cell]; }
    // Returns the candidates of all cells.
    const Mask* PossibleValues() const { return _board._possible.data() + _layout.firstCell; }
    Mask PossibleValues(const Unit& unit) const { return _board._missing[unit.number]; }
    void SetValue(int cell, Mask value) { _board.SetValue(_layout.firstCell + cell, value); }
    void RemoveValue(int cell) { _board.RemoveValue(_layout.firstCell + cell); }
    int CountFilled() const;
    bool IsSolved() const { return CountFilled() == TotalElements(); }

private:
    Board& _board;
    const GridLayout& _layout;
};

}  // namespace generator
