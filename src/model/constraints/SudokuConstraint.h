#pragma once

#include <memory>
#include <unordered_map>
#include <vector>

#include "model/Enumerators.h"

namespace model {

class SudokuGrid;

// Maps each grid of a family to its copy. `at` throws for a grid of another family.
using GridMap = std::unordered_map<const SudokuGrid*, SudokuGrid*>;

// A rule of a grid that knows at any time which values it still allows in a cell.
class ISudokuConstraint {
public:
    virtual ~ISudokuConstraint() = default;
    // Returns the values that the rule allows in the cell. That is all values for a cell that it does not
    // cover.
    virtual int GetPossibleValues(int cell) const = 0;
    virtual std::unique_ptr<ISudokuConstraint> Copy(const GridMap& grids) const = 0;
    // Counts anew from the values of the grid.
    virtual void SyncGrid() = 0;
    virtual void SetValue(int cell, int mask) = 0;
    virtual void RemoveValue(int cell, int mask) = 0;
};

using ConstraintList = std::vector<std::unique_ptr<ISudokuConstraint>>;

// Cells that must hold different values.
class ISudokuUnit : public ISudokuConstraint {
public:
    // Returns the values that are missing in the unit.
    virtual int PossibleValues() const = 0;
    virtual void SetPossibleValues(int mask) = 0;
    // The number of the row, column or box.
    virtual int Index() const = 0;
    virtual int Size() const = 0;
    virtual UnitEnumerator GetEnumerator() const = 0;
};

// Rules of one kind that share their work.
class IConstraintsGroup : public ISudokuConstraint {
public:
    virtual const ConstraintList& Constraints() const = 0;
    // Takes the rule when it is of the group's kind; `constraint` is empty then.
    virtual bool TryAddConstraint(std::unique_ptr<ISudokuConstraint>& constraint) = 0;
};

class IUnitsGroup : public IConstraintsGroup {
public:
    // Returns the unit that holds the cell, or null.
    virtual ISudokuUnit* GetUnit(int cell) const = 0;
};

// A link from one grid to another that covers some of its cells.
class IExtraGridConstraint : public ISudokuConstraint {
public:
    virtual SudokuGrid& Parent() const = 0;
    virtual SudokuGrid& Child() const = 0;
    // Returns where the child's first cell lies, counted from the parent's.
    virtual Point Offset() const = 0;
};

}  // namespace model
