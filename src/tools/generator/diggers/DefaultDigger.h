#pragma once

#include "tools/generator/SudokuGenerationContext.h"
#include "tools/generator/solver/CompletionSearch.h"
#include "tools/generator/solver/TechniquesSolver.h"

namespace generator {

// Takes givens away, one after the other, as long as a person can still solve the puzzle and it keeps its one
// solution.
class DefaultDigger {
public:
    explicit DefaultDigger(const GeneratorSettings& settings) : _humanSolver(settings.techniques) {}

    void DigHoles(SudokuGenerationContext& context) const;

private:
    TechniquesSolver _humanSolver;
};

}  // namespace generator
