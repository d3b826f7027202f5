#pragma once

#include <memory>
#include <string>
#include <variant>
#include <vector>

#include "model/Point.h"

namespace model {
class SudokuGrid;
}

namespace generator {

struct SudokuGridDefinition;

struct ClassicConstraintDefinition {
    bool rows = true;
    bool columns = true;
    bool quads = true;

    void Build(model::SudokuGrid& grid) const;
};

// An extra unit of nine cells, by its name.
struct PatternDefinition {
    std::string name;

    void Build(model::SudokuGrid& grid) const;
};

// One more grid of the puzzle, which is like the first one unless it brings its own definition.
struct ExtraGridConstraintDefinition {
    model::Point offset;  // of its first cell from that of the first grid
    std::shared_ptr<const SudokuGridDefinition> gridDefinition;

    void Build(model::SudokuGrid&) const {}  // says nothing about the grid itself
};

using ConstraintDefinition =
    std::variant<ClassicConstraintDefinition, PatternDefinition, ExtraGridConstraintDefinition>;

// What a kind of puzzle is made of: the shape of its grid and its constraints, in the order in which they are
// added. Without any it is a classic grid.
struct SudokuGridDefinition {
    int size = 9;
    model::Point quadSize = {3, 3};  // width and height of a box
    std::vector<ConstraintDefinition> definitions;

    void AddConstraint(ConstraintDefinition definition) { definitions.push_back(std::move(definition)); }
    // Returns the first definition of this type, or null.
    template <class T>
    const T* TryGetConstraint() const {
        for (const ConstraintDefinition& definition : definitions) {
            if (const T* found = std::get_if<T>(&definition)) return found;
        }
        return nullptr;
    }
    template <class T>
    bool HasConstraint() const {
        return TryGetConstraint<T>() != nullptr;
    }

    void Build(model::SudokuGrid& grid) const;
    // Makes an empty grid with its constraints and with all grids that overlap it.
    std::unique_ptr<model::SudokuGrid> Create() const;
};

}  // namespace generator
