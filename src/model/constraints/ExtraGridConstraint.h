#pragma once

#include "model/constraints/SudokuConstraint.h"

namespace model {

// Joins two grids that share cells: what is written into one of them appears in the other, and each respects
// the rows, columns, boxes and pattern of both. Overlapping grids are linked both ways; the echo ends because
// a value that is already there changes nothing.
class ExtraGridConstraint final : public IExtraGridConstraint {
public:
    ExtraGridConstraint(SudokuGrid& parent, SudokuGrid& child, Point offset);

    SudokuGrid& Parent() const override { return _parent; }
    SudokuGrid& Child() const override { return _child; }
    Point Offset() const override { return _offset; }

    int GetPossibleValues(int cell) const override;
    std::unique_ptr<ISudokuConstraint> Copy(const GridMap& grids) const override;
    void SyncGrid() override {}
    void SetValue(int cell, int mask) override;
    void RemoveValue(int cell, int mask) override;

private:
    // Returns the child grid's number for a cell of the parent, or -1 if the child does not cover it.
    int ToChild(int cell) const;

    SudokuGrid& _parent;
    SudokuGrid& _child;
    Point _offset;
};

}  // namespace model
