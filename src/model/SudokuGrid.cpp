/*
 * Holds the cell masks of a board and tells the constraints of each change, so that they can
 * narrow down what a cell may still take. `SetValue` and `RemoveValue` store first and notify
 * afterwards; a link passes the change on to the overlapping grid, which does the same. Adding
 * constraints and copying do without this path and count anew with `SyncUnits`. Linked grids share
 * one `_allGrids` list of plain pointers, which keeps none of them alive; the grids made for a
 * copied family belong to the copy through `_kept`.
 */
#include "model/SudokuGrid.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "model/constraints/UnitsGroup.h"
#include "model/saving/SaveHelper.h"

namespace model {
namespace {

int SideOf(std::size_t cells) {
    return static_cast<int>(std::sqrt(static_cast<float>(cells)));
}

// The root is rounded down: a side of 9 gives boxes of 3 x 3, a side of 6 gives 2 x 2.
Point SquareQuads(int size) {
    return {SideOf(size), SideOf(size)};
}

// Offers the constraint to each group, depth first.
bool TryAddToGroup(const ConstraintList& constraints, std::unique_ptr<ISudokuConstraint>& added) {
    // Stops at the first group that takes the constraint, as `added` is empty from then on.
    return std::ranges::any_of(constraints, [&](const auto& constraint) {
        auto* group = dynamic_cast<IConstraintsGroup*>(constraint.get());
        return group && (group->TryAddConstraint(added) || TryAddToGroup(group->Constraints(), added));
    });
}

}  // namespace

SudokuGrid::SudokuGrid(int size) : SudokuGrid(size, SquareQuads(size)) {}

SudokuGrid::SudokuGrid(int size, Point quadSize)
    : SudokuIndicesConversion(size, quadSize),
      _allGrids(std::make_shared<std::vector<SudokuGridData>>(1, SudokuGridData{this, 0, {}})),
      _numbers(TotalElements()) {}

SudokuGrid::SudokuGrid(std::string_view text) : SudokuGrid(text, SquareQuads(SideOf(text.size()))) {}

SudokuGrid::SudokuGrid(std::string_view text, Point quadSize) : SudokuGrid(SideOf(text.size()), quadSize) {
    for (int cell = 0; cell < TotalElements(); ++cell) {
        SetValue(cell, Checked(SaveHelper::CharToBits(text[cell])));
    }
    AddClassicConstraints(*this);
}

SudokuGrid::SudokuGrid(const SudokuGrid& other) : SudokuGrid(other.Size(), other.QuadSize()) {
    // The constraints come first because this step also builds the linked grids that
    // `CopyValuesFrom` then fills.
    CopyConstraintsFrom(other);
    CopyValuesFrom(other);
}

SudokuGrid::~SudokuGrid() = default;

void SudokuGrid::SetValue(int cell, int mask) {
    int& number = _numbers.at(cell);
    // Ends the echo between grids linked both ways: the value is stored before the links hear of
    // it, so when the other grid writes it back, it is already here.
    if (number == mask) return;
    number = mask;
    for (const auto& constraint : _constraints) constraint->SetValue(cell, mask);
}

void SudokuGrid::RemoveValue(int cell) {
    // The cell is emptied before the constraints hear of it, so a call that comes back through a
    // link finds 0 and stops.
    const int mask = std::exchange(_numbers.at(cell), 0);
    if (mask == 0) return;
    for (const auto& constraint : _constraints) constraint->RemoveValue(cell, mask);
}

int SudokuGrid::GetPossibleValues(int cell) const {
    if (_numbers.at(cell) != 0) return 0;
    int mask = Max();
    for (const auto& constraint : _constraints) {
        mask &= constraint->GetPossibleValues(cell);
        if (mask == 0) break;
    }
    return mask;
}

int SudokuGrid::GetPossibleValuesWithoutLinks(int cell) const {
    if (_numbers.at(cell) != 0) return 0;
    int mask = Max();
    // Links ask the other grid through this method; if they used `GetPossibleValues`, two grids
    // linked both ways would ask each other endlessly.
    for (const ISudokuConstraint* constraint : _withoutLinks) {
        mask &= constraint->GetPossibleValues(cell);
        if (mask == 0) break;
    }
    return mask;
}

bool SudokuGrid::IsSolved() const {
    return std::ranges::find(_numbers, 0) == _numbers.end();
}

SudokuGrid& SudokuGrid::AddConstraint(std::unique_ptr<ISudokuConstraint> constraint) {
    const auto* link = dynamic_cast<IExtraGridConstraint*>(constraint.get());
    // Must run before the constraint is moved away, since `link` points into it.
    if (link) LinkGrid(link->Child(), link->Offset());
    if (!TryAddToGroup(_constraints, constraint)) Append(std::move(constraint));
    SyncUnits();
    return *this;
}

void SudokuGrid::Append(std::unique_ptr<ISudokuConstraint> constraint) {
    if (!dynamic_cast<IExtraGridConstraint*>(constraint.get())) _withoutLinks.push_back(constraint.get());
    _constraints.push_back(std::move(constraint));
}

void SudokuGrid::LinkGrid(SudokuGrid& child, Point offset) {
    child._allGrids = _allGrids;
    const auto entryOf = [&](const SudokuGrid* grid) {
        return std::ranges::find(*_allGrids, grid, &SudokuGridData::grid);
    };
    // The link back from a child finds its target listed already and adds nothing.
    if (entryOf(&child) != _allGrids->end()) return;
    // Turns an offset from this grid into one from the first grid: with this grid at {6, 6}, a
    // child at {6, -6} from it is listed at {12, 0}.
    if (const auto self = entryOf(this); self != _allGrids->end()) offset = offset + self->offset;
    _allGrids->push_back({&child, static_cast<int>(_allGrids->size()), offset});
}

void SudokuGrid::SyncUnits() {
    for (const auto& constraint : _constraints) constraint->SyncGrid();
}

void SudokuGrid::SetAllGrids(std::vector<SudokuGridData> grids) {
    *_allGrids = std::move(grids);
    for (const SudokuGridData& data : *_allGrids) data.grid->_allGrids = _allGrids;
}

SudokuGrid& SudokuGrid::Keep(std::unique_ptr<SudokuGrid> grid) {
    return *_kept.emplace_back(std::move(grid));
}

void SudokuGrid::CopyValuesFrom(const SudokuGrid& other) {
    // Grids are paired by their place in the family, and only their number and sizes are compared.
    const bool areAlike = std::ranges::equal(
        AllGrids(), other.AllGrids(), {}, [](const SudokuGridData& data) { return data.grid->Size(); },
        [](const SudokuGridData& data) { return data.grid->Size(); });
    if (!areAlike)
        throw std::invalid_argument("values can only be copied between grids that are laid out alike");
    for (std::size_t i = 0; i < AllGrids().size(); ++i) {
        AllGrids()[i].grid->_numbers = other.AllGrids()[i].grid->_numbers;
    }
    for (const SudokuGridData& data : AllGrids()) data.grid->SyncUnits();
}

void SudokuGrid::CopyConstraintsFrom(const SudokuGrid& other) {
    std::vector<SudokuGridData> family;
    std::vector<std::unique_ptr<SudokuGrid>> kept;
    // Every source grid needs its target in this map before the first constraint is copied,
    // because a link looks up both of its ends there.
    GridMap targets = {{&other, this}};
    for (const SudokuGridData& data : other.AllGrids()) {
        SudokuGrid* target = this;
        if (data.grid != &other) {
            kept.push_back(std::make_unique<SudokuGrid>(data.grid->Size(), data.grid->QuadSize()));
            target = kept.back().get();
        }
        targets.emplace(data.grid, target);
        family.push_back({target, static_cast<int>(family.size()), data.offset});
    }
    for (const auto& [source, target] : targets) {
        target->_constraints.clear();
        target->_withoutLinks.clear();
        for (const auto& constraint : source->_constraints) target->Append(constraint->Copy(targets));
    }
    // A new list, so that `SetAllGrids` does not overwrite the one that the former family still
    // shares.
    _allGrids = std::make_shared<std::vector<SudokuGridData>>();
    _kept = std::move(kept);
    SetAllGrids(std::move(family));
    for (const SudokuGridData& data : AllGrids()) data.grid->SyncUnits();
}

}  // namespace model
