#pragma once

#include <map>

#include "model/ComplexityType.h"
#include "tools/generator/grading/Stats.h"

namespace generator {

// Both ends are included; -1 leaves an end open.
struct Range {
    int min = -1;
    int max = -1;
};

// How a level must be solved to belong to a pack.
struct StatsConstraints {
    Range solutionLength;
    Range normalTechniquesCount;
    Range advancedTechniquesCount;
    Range expertTechniquesCount;
    Range gridChanges;

    bool IsMet(const Stats& stats) const;
    static bool MeetsConstraints(int value, Range range) {
        return value >= range.min && (range.max == -1 || value <= range.max);
    }
};

// Holds the `StatsConstraints` for each difficulty of the game.
struct ConstraintsProvider {
    std::map<model::ComplexityType, StatsConstraints> complexityConstraints;
};

}  // namespace generator
