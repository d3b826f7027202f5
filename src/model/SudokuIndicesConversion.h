#pragma once

#include "model/Point.h"

namespace model {

// The shape of a grid: its side and the width and height of its boxes ("quads"), and with them the ways
// between the number of a cell (row by row), its column and row, and its box. Boxes are numbered row by row
// too; as many stand side by side as a box is high.
class SudokuIndicesConversion {
public:
    // Throws when a number is one that no grid can have: a side over 31 has no mask.
    SudokuIndicesConversion(int size, Point quadSize);

    int Size() const { return _size; }
    Point QuadSize() const { return _quadSize; }
    int TotalElements() const { return _size * _size; }
    // Returns the mask of all values.
    int Max() const { return static_cast<int>((1u << _size) - 1); }
    // Returns the mask, and throws if it holds anything but values of such a grid. Use it for texts from
    // outside.
    int Checked(int mask) const;

    int FlatToRowIndex(int cell) const { return cell / _size; }
    int FlatToColumnIndex(int cell) const { return cell % _size; }
    Point FlatToGridIndex(int cell) const { return {cell % _size, cell / _size}; }
    Point FlatToQuadIndex(int cell) const { return GridToQuadIndex(FlatToGridIndex(cell)); }
    int FlatToFlatQuadIndex(int cell) const { return GridToFlatQuadIndex(FlatToGridIndex(cell)); }

    int GridToFlatIndex(int column, int row) const { return row * _size + column; }
    int GridToFlatIndex(Point cell) const { return GridToFlatIndex(cell.x, cell.y); }
    Point GridToQuadIndex(Point cell) const { return {cell.x / _quadSize.x, cell.y / _quadSize.y}; }
    int GridToFlatQuadIndex(Point cell) const { return FlattenQuadIndex(GridToQuadIndex(cell)); }

    // These return the first cell of a row, column or box.
    int RowToFlatIndex(int row) const { return row * _size; }
    int ColumnToFlatIndex(int column) const { return column; }
    int QuadToFlatIndex(Point quad) const {
        return GridToFlatIndex(quad.x * _quadSize.x, quad.y * _quadSize.y);
    }
    int FlatToFirstIndexInColumn(int cell) const { return cell % _size; }
    int FlatToFirstIndexInRow(int cell) const { return RowToFlatIndex(FlatToRowIndex(cell)); }
    int FlatToFirstIndexInQuad(int cell) const { return QuadToFlatIndex(FlatToQuadIndex(cell)); }

    Point FlatQuadToQuadIndex(int quad) const { return {quad % _quadSize.y, quad / _quadSize.y}; }
    int FlatQuadToFlatIndex(int quad) const { return QuadToFlatIndex(FlatQuadToQuadIndex(quad)); }
    Point FlatQuadToGridIndex(int quad) const { return FlatToGridIndex(FlatQuadToFlatIndex(quad)); }
    int FlattenQuadIndex(Point quad) const { return quad.y * _quadSize.y + quad.x; }

    struct UnitsIndices {
        int row;
        int column;
        int quad;
    };
    UnitsIndices FlatToUnitsIndices(int cell) const {
        return {FlatToRowIndex(cell), FlatToColumnIndex(cell), FlatToFlatQuadIndex(cell)};
    }

private:
    int _size;
    Point _quadSize;
};

}  // namespace model
