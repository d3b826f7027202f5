#pragma once

#include "tools/generator/diggers/DefaultDigger.h"
#include "tools/generator/diggers/TechniquesDigger.h"

namespace generator {

// Builds a puzzle up until people can solve it, and then takes away the givens that it can do without.
class CombinedDigger {
public:
    explicit CombinedDigger(const GeneratorSettings& settings)
        : techniquesDigger(settings), defaultDigger(settings) {}

    void DigHoles(SudokuGenerationContext& context) const {
        techniquesDigger.DigHoles(context);
        defaultDigger.DigHoles(context);
    }

    const TechniquesDigger techniquesDigger;
    const DefaultDigger defaultDigger;
};

}  // namespace generator
