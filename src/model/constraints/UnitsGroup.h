#pragma once

#include "model/constraints/SudokuUnit.h"

namespace model {

// All rows, all columns or all boxes of a grid. The unit of a cell is found by arithmetic, so a move costs
// the group one mask operation.
class UnitsGroup : public IUnitsGroup {
public:
    // The units come in the order of their numbers.
    UnitsGroup(SudokuGrid& grid, std::vector<std::unique_ptr<SudokuUnit>> units);

    const ConstraintList& Constraints() const final { return _constraints; }
    const std::vector<SudokuUnit*>& Units() const { return _units; }

    int GetPossibleValues(int cell) const final;
    std::unique_ptr<ISudokuConstraint> Copy(const GridMap& grids) const final;
    void SyncGrid() final;
    void SetValue(int cell, int mask) final;
    void RemoveValue(int cell, int mask) final;

protected:
    virtual std::unique_ptr<UnitsGroup> CreateCopy(SudokuGrid& grid,
                                                   std::vector<std::unique_ptr<SudokuUnit>> units) const = 0;
    // Returns the number of the unit that holds the cell.
    virtual int PositionOf(int cell) const = 0;
    const SudokuGrid& Grid() const { return _grid; }
    void Take(std::unique_ptr<SudokuUnit> unit);
    SudokuUnit* UnitOf(int cell) const {
        const auto position = static_cast<std::size_t>(PositionOf(cell));
        return position < _units.size() ? _units[position] : nullptr;
    }

private:
    SudokuGrid& _grid;
    ConstraintList _constraints;
    std::vector<SudokuUnit*> _units;  // the same units, by their concrete type
};

template <class Group, class Unit>
class UnitsGroupOf : public UnitsGroup {
public:
    using UnitsGroup::UnitsGroup;

    ISudokuUnit* GetUnit(int cell) const final { return UnitOf(cell); }
    bool TryAddConstraint(std::unique_ptr<ISudokuConstraint>& constraint) final {
        if (!dynamic_cast<Unit*>(constraint.get())) return false;
        Take(std::unique_ptr<SudokuUnit>(dynamic_cast<Unit*>(constraint.release())));
        return true;
    }

protected:
    std::unique_ptr<UnitsGroup> CreateCopy(SudokuGrid& grid,
                                           std::vector<std::unique_ptr<SudokuUnit>> units) const final {
        return std::make_unique<Group>(grid, std::move(units));
    }
};

class RowsGroup final : public UnitsGroupOf<RowsGroup, SudokuRow> {
public:
    using UnitsGroupOf::UnitsGroupOf;

private:
    int PositionOf(int cell) const override;
};

class ColumnsGroup final : public UnitsGroupOf<ColumnsGroup, SudokuColumn> {
public:
    using UnitsGroupOf::UnitsGroupOf;

private:
    int PositionOf(int cell) const override;
};

class QuadsGroup final : public UnitsGroupOf<QuadsGroup, SudokuQuad> {
public:
    using UnitsGroupOf::UnitsGroupOf;

private:
    int PositionOf(int cell) const override;
};

SudokuGrid& AddRows(SudokuGrid& grid);
SudokuGrid& AddColumns(SudokuGrid& grid);
SudokuGrid& AddQuads(SudokuGrid& grid);
// Adds rows, then columns, then boxes.
SudokuGrid& AddClassicConstraints(SudokuGrid& grid);

}  // namespace model
