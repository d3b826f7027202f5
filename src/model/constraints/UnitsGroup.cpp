/*
 * Holds every unit of one kind and passes each query or move on to the single unit that covers the
 * cell. PositionOf turns the cell into a unit number, UnitOf looks that number up, and the mask
 * kept in the unit is read or changed. The Add functions at the end create the units in ascending
 * number and hand the finished group to the grid.
 */
#include "model/constraints/UnitsGroup.h"

#include "model/SudokuGrid.h"

namespace model {

UnitsGroup::UnitsGroup(SudokuGrid& grid, std::vector<std::unique_ptr<SudokuUnit>> units) : _grid(grid) {
    for (auto& unit : units) Take(std::move(unit));
}

void UnitsGroup::Take(std::unique_ptr<SudokuUnit> unit) {
    // The plain pointer must be taken before the move, which leaves `unit` null. Both lists thus
    // keep the same order, and the pointers stay valid as long as _constraints owns the units.
    _units.push_back(unit.get());
    _constraints.push_back(std::move(unit));
}

int UnitsGroup::GetPossibleValues(int cell) const {
    const SudokuUnit* unit = UnitOf(cell);
    // Without a unit at the cell's position, the grid's Max() stands in for a unit's mask.
    return unit ? unit->PossibleValues() : _grid.Max();
}

std::unique_ptr<ISudokuConstraint> UnitsGroup::Copy(const GridMap& grids) const {
    // The copied units and the copied group are bound to the grid that the map gives for the
    // present one, not to the present one.
    SudokuGrid& grid = *grids.at(&_grid);
    std::vector<std::unique_ptr<SudokuUnit>> units;
    units.reserve(_units.size());
    for (const SudokuUnit* unit : _units) units.push_back(unit->CopyTo(grid));
    return CreateCopy(grid, std::move(units));
}

void UnitsGroup::SyncGrid() {
    for (SudokuUnit* unit : _units) unit->SyncGrid();
}

void UnitsGroup::SetValue(int cell, int mask) {
    // Clears the bits of the value: 0b1011 with mask 0b0010 leaves 0b1001. RemoveValue sets them
    // again.
    if (SudokuUnit* unit = UnitOf(cell)) unit->SetPossibleValues(unit->PossibleValues() & ~mask);
}

void UnitsGroup::RemoveValue(int cell, int mask) {
    if (SudokuUnit* unit = UnitOf(cell)) unit->SetPossibleValues(unit->PossibleValues() | mask);
}

int RowsGroup::PositionOf(int cell) const {
    return Grid().FlatToRowIndex(cell);
}
int ColumnsGroup::PositionOf(int cell) const {
    return Grid().FlatToColumnIndex(cell);
}
int QuadsGroup::PositionOf(int cell) const {
    return Grid().FlatToFlatQuadIndex(cell);
}

namespace {

// The number passed to `create` is also the unit's place in the list, so it has to agree with what
// PositionOf of the group returns.
template <class Group>
SudokuGrid& AddGroup(SudokuGrid& grid, std::unique_ptr<SudokuUnit> (*create)(SudokuGrid&, int)) {
    std::vector<std::unique_ptr<SudokuUnit>> units;
    units.reserve(grid.Size());
    for (int number = 0; number < grid.Size(); ++number) units.push_back(create(grid, number));
    return grid.AddConstraint(std::make_unique<Group>(grid, std::move(units)));
}

}  // namespace

SudokuGrid& AddRows(SudokuGrid& grid) {
    return AddGroup<RowsGroup>(grid, &CreateRowConstraint);
}
SudokuGrid& AddColumns(SudokuGrid& grid) {
    return AddGroup<ColumnsGroup>(grid, &CreateColumnConstraint);
}
SudokuGrid& AddQuads(SudokuGrid& grid) {
    return AddGroup<QuadsGroup>(grid, &CreateQuadConstraint);
}

SudokuGrid& AddClassicConstraints(SudokuGrid& grid) {
    return AddQuads(AddColumns(AddRows(grid)));
}

}  // namespace model
