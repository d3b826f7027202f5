#pragma once

#include <bit>
#include <cstdint>
#include <span>

#include "model/SudokuIndicesConversion.h"

namespace model {

// Runs an enumerator in a range-based for loop, from the place where it stands.
template <class Enumerator>
class EnumeratorLoop {
public:
    struct End {};

    template <class... Args>
    explicit EnumeratorLoop(const Args&... args) : _enumerator(args...), _more(_enumerator.MoveNext()) {}
    bool operator!=(End) const { return _more; }
    void operator++() { _more = _enumerator.MoveNext(); }
    auto operator*() const { return _enumerator.Current(); }

private:
    Enumerator _enumerator;
    bool _more;
};

// What the walks over cells and bits have in common. A walk starts before its first element; its copy goes
// on from the same place.
template <class Enumerator>
class EnumeratorBase {
public:
    int Current() const { return _current; }
    void Reset() { _i = _current = -1; }

    auto begin() const { return EnumeratorLoop<Enumerator>(static_cast<const Enumerator&>(*this)); }
    auto end() const { return typename EnumeratorLoop<Enumerator>::End(); }

protected:
    int _i = -1;
    int _current = -1;
};

// The cells of a row, left to right.
class RowEnumerator : public EnumeratorBase<RowEnumerator> {
public:
    RowEnumerator(const SudokuIndicesConversion& grid, int row)
        : _gridSize(grid.Size()), _startIndex(grid.RowToFlatIndex(row)) {}
    static RowEnumerator Factory(const SudokuIndicesConversion& grid, int row) { return {grid, row}; }
    static RowEnumerator FromIndexFactory(const SudokuIndicesConversion& grid, int cell) {
        return {grid, grid.FlatToRowIndex(cell)};
    }

    bool MoveNext() {
        _current = _startIndex + ++_i;
        return _i < _gridSize;
    }

private:
    int _gridSize;
    int _startIndex;
};

// The cells of a column, top to bottom.
class ColumnEnumerator : public EnumeratorBase<ColumnEnumerator> {
public:
    ColumnEnumerator(const SudokuIndicesConversion& grid, int column)
        : _gridSize(grid.Size()), _startIndex(column) {}
    static ColumnEnumerator Factory(const SudokuIndicesConversion& grid, int column) {
        return {grid, column};
    }
    static ColumnEnumerator FromIndexFactory(const SudokuIndicesConversion& grid, int cell) {
        return {grid, grid.FlatToColumnIndex(cell)};
    }

    bool MoveNext() {
        _current = _startIndex + ++_i * _gridSize;
        return _i < _gridSize;
    }

private:
    int _gridSize;
    int _startIndex;
};

// The cells of a box, row by row.
class QuadEnumerator : public EnumeratorBase<QuadEnumerator> {
public:
    QuadEnumerator(const SudokuIndicesConversion& grid, Point quad)
        : _gridSize(grid.Size()), _quadWidth(grid.QuadSize().x), _startIndex(grid.QuadToFlatIndex(quad)) {}
    QuadEnumerator(const SudokuIndicesConversion& grid, int quad)
        : QuadEnumerator(grid, grid.FlatQuadToQuadIndex(quad)) {}
    static QuadEnumerator Factory(const SudokuIndicesConversion& grid, int quad) { return {grid, quad}; }
    static QuadEnumerator FromIndexFactory(const SudokuIndicesConversion& grid, int cell) {
        return {grid, grid.FlatToQuadIndex(cell)};
    }

    bool MoveNext() {
        ++_i;
        _current = _startIndex + _i / _quadWidth * _gridSize + _i % _quadWidth;
        return _i < _gridSize;
    }

private:
    int _gridSize;
    int _quadWidth;
    int _startIndex;
};

// The cells of a unit, in its own order. The unit must outlive the walk.
class UnitEnumerator : public EnumeratorBase<UnitEnumerator> {
public:
    explicit UnitEnumerator(std::span<const int> indices) : _indices(indices) {}

    bool MoveNext() {
        const bool more = ++_i < static_cast<int>(_indices.size());
        _current = more ? _indices[_i] : -1;
        return more;
    }

private:
    std::span<const int> _indices;
};

// The single bits of a mask, lowest first.
class BitsEnumerator : public EnumeratorBase<BitsEnumerator> {
public:
    BitsEnumerator(int possibleValues, int count) : _possibleValues(possibleValues), _count(count) {}
    BitsEnumerator(const SudokuIndicesConversion& grid, int possibleValues)
        : BitsEnumerator(possibleValues, grid.Size()) {}
    explicit BitsEnumerator(const SudokuIndicesConversion& grid) : BitsEnumerator(grid.Max(), grid.Size()) {}

    bool MoveNext() {
        const auto rest = std::uint64_t{static_cast<std::uint32_t>(_possibleValues)} >> (_i + 1);
        const int next = _i + 1 + std::countr_zero(rest);
        if (rest == 0 || next >= _count) return false;
        _i = next;
        _current = static_cast<int>(1u << next);
        return true;
    }

private:
    int _possibleValues;
    int _count;
};

}  // namespace model
