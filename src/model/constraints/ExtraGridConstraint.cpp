/*
 * Translates cells of the parent into cells of the child and hands queries and changes on to it;
 * cells outside the child are left alone.
 */
#include "model/constraints/ExtraGridConstraint.h"

#include "model/SudokuGrid.h"

namespace model {

ExtraGridConstraint::ExtraGridConstraint(SudokuGrid& parent, SudokuGrid& child, Point offset)
    : _parent(parent), _child(child), _offset(offset) {}

int ExtraGridConstraint::ToChild(int cell) const {
    const Point place = _parent.FlatToGridIndex(cell) - _offset;
    const int size = _child.Size();
    // With an offset of {6, 6} and sides of 9, cell 60 lies at {6, 6} and becomes child cell 0;
    // cell 59 gives x = -1 and is not covered.
    const bool isCovered = place.x >= 0 && place.x < size && place.y >= 0 && place.y < size;
    return isCovered ? _child.GridToFlatIndex(place) : -1;
}

int ExtraGridConstraint::GetPossibleValues(int cell) const {
    const int inChild = ToChild(cell);
    return inChild < 0 ? _parent.Max() : _parent.Max() & _child.GetPossibleValuesWithoutLinks(inChild);
}

std::unique_ptr<ISudokuConstraint> ExtraGridConstraint::Copy(const GridMap& grids) const {
    return std::make_unique<ExtraGridConstraint>(*grids.at(&_parent), *grids.at(&_child), _offset);
}

void ExtraGridConstraint::SetValue(int cell, int mask) {
    if (const int inChild = ToChild(cell); inChild >= 0) _child.SetValue(inChild, mask);
}

void ExtraGridConstraint::RemoveValue(int cell, int) {
    // The old mask is not needed, as the child looks up its own.
    if (const int inChild = ToChild(cell); inChild >= 0) _child.RemoveValue(inChild);
}

}  // namespace model
