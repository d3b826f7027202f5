#pragma once

#include "tools/generator/diggers/DiggingSequence.h"
#include "tools/generator/solver/Technique.h"

namespace generator {

// Which cells of a solution a kind of puzzle leaves visible.
struct GeneratorSettings {
    DiggingSequenceType diggingSequence = DiggingSequenceType::Random;
    // The fewest and the most givens wanted.
    struct {
        int fewest;
        int most;
    } givensCount;
    int minNumbersInUnit = 0;           // givens that each row and column keeps
    int minNumberCount = 0;             // givens that each digit keeps
    bool allowNumberCountZero = false;  // whether one digit may vanish altogether
    // What a person must know to solve the puzzle; without any, every puzzle counts as solvable.
    TechniquesCollection techniques;
};

}  // namespace generator
