#pragma once

#include "tools/generator/SudokuGenerationContext.h"
#include "tools/generator/solver/TechniquesSolver.h"

namespace generator {

// Builds a puzzle up: some givens for each row and column, then always the one that lets a person deduce
// most, until techniques alone finish the puzzle.
class TechniquesDigger {
public:
    explicit TechniquesDigger(const GeneratorSettings& settings) : _solver(settings.techniques) {}

    void DigHoles(SudokuGenerationContext& context) const;

private:
    TechniquesSolver _solver;
};

}  // namespace generator
