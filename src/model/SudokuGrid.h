#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "model/SudokuIndicesConversion.h"
#include "model/constraints/ConstraintsEnumerable.h"

namespace model {

// One grid of a family of overlapping grids.
struct SudokuGridData {
    SudokuGrid* grid;
    int index;     // its place in the family
    Point offset;  // where its first cell lies, counted from that of the first grid
};

// A square of values as bit masks, with the constraints that it keeps in step on every change and with the
// other grids of the same puzzle that overlap it.
class SudokuGrid : public SudokuIndicesConversion {
public:
    // Makes an empty grid without constraints. Boxes are square unless a size is given.
    explicit SudokuGrid(int size);
    SudokuGrid(int size, Point quadSize);
    // Makes a grid with the classic constraints from values in the text form of `SaveHelper`.
    explicit SudokuGrid(std::string_view text);
    SudokuGrid(std::string_view text, Point quadSize);
    // Makes an independent copy of the grid and of its whole family.
    explicit SudokuGrid(const SudokuGrid& other);
    SudokuGrid& operator=(const SudokuGrid&) = delete;
    ~SudokuGrid();

    int operator[](int cell) const { return _numbers.at(cell); }
    const std::vector<int>& Numbers() const { return _numbers; }

    // The constraints hear of the new mask, not of the old one: a caller that replaces a value and needs
    // exact candidates calls `RemoveValue` first or `SyncUnits` afterwards.
    void SetValue(int cell, int mask);
    void RemoveValue(int cell);
    // Returns the values that may still be written into the cell. A filled cell has none.
    int GetPossibleValues(int cell) const;
    template <class Enumerator>
        requires requires(Enumerator cells) { cells.MoveNext(); }
    int GetPossibleValues(const Enumerator& cells) const {
        int mask = 0;
        for (const int cell : cells) mask |= GetPossibleValues(cell);
        return mask;
    }
    // Like `GetPossibleValues`, but ignores overlapping grids.
    int GetPossibleValuesWithoutLinks(int cell) const;
    // Returns true when no cell of this grid is empty.
    bool IsSolved() const;

    const ConstraintList& Constraints() const { return _constraints; }
    // A constraint that belongs into a group, such as a row, goes there. A link also makes its child a member
    // of this grid's family.
    SudokuGrid& AddConstraint(std::unique_ptr<ISudokuConstraint> constraint);
    void SyncUnits();
    template <class T>
    T* GetConstraint() const {
        for (T* constraint : GetConstraints<T>(true)) return constraint;
        return nullptr;
    }
    template <class T>
    ConstraintsEnumerable<T> GetConstraints(bool flatten) const {
        return {_constraints, flatten};
    }
    ConstraintsEnumerable<ISudokuUnit> Units() const { return GetConstraints<ISudokuUnit>(true); }

    // Returns the family: all grids of the puzzle. A single grid is its only member.
    const std::vector<SudokuGridData>& AllGrids() const { return *_allGrids; }
    // Puts the family of this grid into another order.
    void SetAllGrids(std::vector<SudokuGridData> grids);
    // Lets another grid of the family live as long as this one.
    SudokuGrid& Keep(std::unique_ptr<SudokuGrid> grid);

    // Both families must be laid out alike.
    void CopyValuesFrom(const SudokuGrid& other);
    // Replaces constraints and linked grids by copies of the other's.
    void CopyConstraintsFrom(const SudokuGrid& other);

    RowEnumerator RowEnumeratorFromIndex(int cell) const {
        return RowEnumerator::FromIndexFactory(*this, cell);
    }
    ColumnEnumerator ColumnEnumeratorFromIndex(int cell) const {
        return ColumnEnumerator::FromIndexFactory(*this, cell);
    }
    QuadEnumerator QuadEnumeratorFromIndex(int cell) const {
        return QuadEnumerator::FromIndexFactory(*this, cell);
    }

private:
    void LinkGrid(SudokuGrid& child, Point offset);
    void Append(std::unique_ptr<ISudokuConstraint> constraint);

    ConstraintList _constraints;
    std::vector<const ISudokuConstraint*> _withoutLinks;
    std::shared_ptr<std::vector<SudokuGridData>> _allGrids;  // one list for the whole family
    std::vector<std::unique_ptr<SudokuGrid>> _kept;
    std::vector<int> _numbers;
};

}  // namespace model
