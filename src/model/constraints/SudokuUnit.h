#pragma once

#include <string_view>

#include "model/constraints/SudokuConstraint.h"

namespace model {

// The cells of a unit never change, so copies share them.
using UnitIndices = std::shared_ptr<const std::vector<int>>;

// A set of cells that must hold different values, with the mask of those that are missing in it.
class SudokuUnit : public ISudokuUnit {
public:
    SudokuUnit(SudokuGrid& grid, int index, UnitIndices indices);

    virtual std::string_view Name() const = 0;
    virtual std::unique_ptr<SudokuUnit> CopyTo(SudokuGrid& grid) const = 0;
    bool Contains(int cell) const;
    const UnitIndices& Indices() const { return _indices; }

    int PossibleValues() const final { return _possibleValues; }
    void SetPossibleValues(int mask) final { _possibleValues = mask; }
    int Index() const final { return _index; }
    int Size() const final { return static_cast<int>(_indices->size()); }
    UnitEnumerator GetEnumerator() const final { return UnitEnumerator(*_indices); }

    int GetPossibleValues(int cell) const override;
    std::unique_ptr<ISudokuConstraint> Copy(const GridMap& grids) const final;
    void SyncGrid() override;
    void SetValue(int cell, int mask) override;
    // The values become possible again even when another cell of the unit holds them too; only `SyncGrid`
    // counts anew.
    void RemoveValue(int cell, int mask) override;

private:
    SudokuGrid& _grid;
    UnitIndices _indices;
    int _possibleValues;
    int _index;
};

class SudokuRow final : public SudokuUnit {
public:
    using SudokuUnit::SudokuUnit;
    std::string_view Name() const override { return "Row"; }
    std::unique_ptr<SudokuUnit> CopyTo(SudokuGrid& grid) const override;
};

class SudokuColumn final : public SudokuUnit {
public:
    using SudokuUnit::SudokuUnit;
    std::string_view Name() const override { return "Column"; }
    std::unique_ptr<SudokuUnit> CopyTo(SudokuGrid& grid) const override;
};

class SudokuQuad final : public SudokuUnit {
public:
    using SudokuUnit::SudokuUnit;
    std::string_view Name() const override { return "Quad"; }
    std::unique_ptr<SudokuUnit> CopyTo(SudokuGrid& grid) const override;
};

std::unique_ptr<SudokuUnit> CreateRowConstraint(SudokuGrid& grid, int row);
std::unique_ptr<SudokuUnit> CreateColumnConstraint(SudokuGrid& grid, int column);
std::unique_ptr<SudokuUnit> CreateQuadConstraint(SudokuGrid& grid, int quad);

SudokuGrid& AddRow(SudokuGrid& grid, int row);
SudokuGrid& AddColumn(SudokuGrid& grid, int column);
SudokuGrid& AddQuad(SudokuGrid& grid, int quad);

}  // namespace model
