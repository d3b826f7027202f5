#pragma once

#include <cstdint>
#include <memory>
#include <span>
#include <string_view>
#include <vector>

#include "model/SudokuIndicesConversion.h"

namespace model {
class SudokuGrid;
}

namespace generator {

// A set of values of a grid with at most 16 a side: the value v is the bit v - 1.
using Mask = std::uint16_t;

// Returns the lowest value of a set.
inline Mask Lowest(Mask values) {
    return static_cast<Mask>(values & -values);
}

enum class UnitKind { Row, Column, Quad, Pattern };

// Cells of one grid that must hold different values.
struct Unit {
    UnitKind kind;
    int index;   // its number among the units of its kind
    int number;  // its number among all units of the layout
    std::vector<std::uint16_t> cells;

    // Returns the unit's name in solution logs.
    std::string_view ClassName() const;
};

// Many short lists of numbers in one piece of memory.
class Lists {
public:
    void Add(const std::vector<std::uint16_t>& list) {
        _numbers.insert(_numbers.end(), list.begin(), list.end());
        _ends.push_back(static_cast<std::uint32_t>(_numbers.size()));
    }
    std::span<const std::uint16_t> operator[](int i) const {
        return {_numbers.data() + _ends[i], _numbers.data() + _ends[i + 1]};
    }

private:
    std::vector<std::uint16_t> _numbers;
    std::vector<std::uint32_t> _ends = {0};
};

// One grid of a puzzle: its shape, its place and its units in the order of its constraints.
struct GridLayout : model::SudokuIndicesConversion {
    // Where a cell lies.
    struct Place {
        std::uint8_t row;
        std::uint8_t column;
        std::uint8_t quad;
    };

    GridLayout(const model::SudokuGrid& grid, model::Point gridOffset);

    // Returns the units of one kind. The span is empty if the grid lacks that constraint.
    std::span<const Unit> UnitsOf(UnitKind kind) const {
        const auto [first, count] = unitsOf[static_cast<int>(kind)];
        return std::span(units).subspan(first, count);
    }
    // Returns the cells of a row, column or box, whether or not it is a unit of the grid.
    std::span<const std::uint16_t> CellsOf(UnitKind kind, int number) const {
        return cells[static_cast<int>(kind)][number];
    }

    bool Overlaps(const GridLayout& other) const;

    model::Point offset;
    int firstCell = 0;  // the number of its first cell among all cells of the layout
    std::vector<Unit> units;
    std::string_view pattern;  // the name of its pattern unit, if it has one
    std::vector<Place> places;
    std::vector<std::uint64_t> unitsAt;  // for each cell its units as bits, by their place in the list
    Lists around;                        // for each cell the others of its row, column and box
    Lists cells[3];                      // of rows, columns and boxes
    struct {
        std::size_t first;
        std::size_t count;
    } unitsOf[4];  // by kind; they stand together, since a grid keeps them in a group
};

// What boards of the same puzzle shape share: which cells restrict which. Cells are numbered through all
// grids. A cell that overlapping grids share has a number in each of them; those are its twins.
class Layout {
public:
    explicit Layout(const model::SudokuGrid& grid);
    Layout(const Layout&) = delete;
    Layout& operator=(const Layout&) = delete;

    const std::vector<GridLayout>& Grids() const { return _grids; }
    int CellsCount() const { return _cellsCount; }
    int UnitsCount() const { return _unitsCount; }
    Mask Max(int cell) const { return _max[cell]; }

    // The cell itself comes first.
    std::span<const std::uint16_t> Twins(int cell) const { return _twins[cell]; }
    std::span<const std::uint16_t> UnitsAt(int cell) const { return _unitsAt[cell]; }
    std::span<const std::uint16_t> CellsOf(int unit) const { return _cellsOf[unit]; }
    // Returns all cells, twins included, that lose a value when this cell gets it.
    std::span<const std::uint16_t> Peers(int cell) const { return _peers[cell]; }

private:
    void LinkTwins();
    void LinkUnits();
    void LinkPeers();

    std::vector<GridLayout> _grids;
    int _cellsCount = 0;
    int _unitsCount = 0;
    std::vector<Mask> _max;
    Lists _twins;
    Lists _unitsAt;
    Lists _cellsOf;
    Lists _peers;
};

}  // namespace generator
