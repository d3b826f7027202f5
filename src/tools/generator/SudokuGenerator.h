#pragma once

#include "tools/generator/PuzzleGenerationSettings.h"
#include "tools/generator/diggers/CombinedDigger.h"

namespace generator {

struct GeneratedSudoku {
    Board problem;
    Board solution;
};

// Makes levels by one recipe: a complete solution first, from which the diggers choose the givens.
class SudokuGenerator {
public:
    explicit SudokuGenerator(const PuzzleGenerationSettings& recipe);

    // The same seed always gives the same level.
    GeneratedSudoku Generate(std::uint32_t seed) const;
    // Gives some cells back and digs again: another puzzle with the same solution that is like this one.
    Board Vary(const GeneratedSudoku& level, XORShift128& random) const;

private:
    const GeneratorSettings& _settings;
    Board _empty;
    CombinedDigger _digger;
};

}  // namespace generator
