#pragma once

#include "tools/generator/grading/Stats.h"

namespace generator {

// Both ends belong to it; -1 leaves one open.
struct Range {
    int min = -1;
    int max = -1;

    bool Contains(int value) const { return value >= min && (max == -1 || value <= max); }
};

// How a level must be solved to belong to a pack.
struct StatsConstraints {
    Range solutionLength;
    Range normalTechniquesCount;
    Range advancedTechniquesCount;
    Range expertTechniquesCount;
    Range gridChanges;

    bool IsMet(const Stats& stats) const;
};

}  // namespace generator
