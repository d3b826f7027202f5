/*
 * Turns a definition into a grid. Build lets each entry of the list add its own constraints, and
 * Create goes on to make the extra grids, hands them to the main one and links each pair that
 * overlaps. Offsets in the definition count from the main grid, while a link needs the offset
 * between its two grids.
 */
#include "tools/generator/grids/SudokuGridDefinition.h"

#include <stdexcept>

#include "model/SudokuGrid.h"
#include "model/constraints/ExtraGridConstraint.h"
#include "model/constraints/GridsIntersection.h"
#include "model/constraints/PatternConstraint.h"
#include "model/constraints/UnitsGroup.h"

namespace generator {
namespace {

using model::Point;
using model::SudokuGrid;

struct PlacedGrid {
    Point offset;
    SudokuGrid* grid;
};

bool Overlap(const PlacedGrid& a, const PlacedGrid& b) {
    // One successful step of the enumerator is enough, as it means that the grids share a cell.
    return model::GridsIntersection(a.offset, a.grid->Size(), b.offset, b.grid->Size())
        .GetEnumerator()
        .MoveNext();
}

void Link(const PlacedGrid& parent, const PlacedGrid& child) {
    // A parent at (6, 6) and a child at (12, 0) give the offset (6, -6).
    parent.grid->AddConstraint(std::make_unique<model::ExtraGridConstraint>(*parent.grid, *child.grid,
                                                                            child.offset - parent.offset));
}

}  // namespace

void ClassicConstraintDefinition::Build(SudokuGrid& grid) const {
    if (rows) AddRows(grid);
    if (columns) AddColumns(grid);
    if (quads) AddQuads(grid);
}

void PatternDefinition::Build(SudokuGrid& grid) const {
    AddPatternConstraint(grid, name);
}

void SudokuGridDefinition::Build(SudokuGrid& grid) const {
    // Only an empty list stands for the classic constraints. Once it holds anything, even just an
    // extra grid, rows, columns and boxes need an entry of their own.
    if (definitions.empty()) AddClassicConstraints(grid);
    for (const ConstraintDefinition& definition : definitions) {
        std::visit([&](const auto& constraint) { constraint.Build(grid); }, definition);
    }
}

std::unique_ptr<SudokuGrid> SudokuGridDefinition::Create() const {
    // Boxes 3 wide and 2 high fit a size of 6 but not one of 9.
    if (size != quadSize.x * quadSize.y) throw std::invalid_argument("Invalid grid size");
    auto main = std::make_unique<SudokuGrid>(size, quadSize);
    Build(*main);
    if (!HasConstraint<ExtraGridConstraintDefinition>()) return main;

    std::vector<PlacedGrid> placed = {{{}, main.get()}};
    for (const ConstraintDefinition& definition : definitions) {
        const auto* extra = std::get_if<ExtraGridConstraintDefinition>(&definition);
        if (!extra) continue;
        std::unique_ptr<SudokuGrid> grid;
        if (extra->gridDefinition) {
            grid = extra->gridDefinition->Create();
        } else {
            // Build adds nothing for extra grids, so the copy gets the other constraints only.
            // Calling Create here instead would never come to an end.
            grid = std::make_unique<SudokuGrid>(size, quadSize);
            Build(*grid);
        }
        placed.push_back({extra->offset, &main->Keep(std::move(grid))});
    }
    for (auto first = placed.begin(); first != placed.end(); ++first) {
        for (auto second = first + 1; second != placed.end(); ++second) {
            if (!Overlap(*first, *second)) continue;
            // Each pair comes up once, so both directions are linked here.
            Link(*first, *second);
            Link(*second, *first);
        }
    }
    return main;
}

}  // namespace generator
