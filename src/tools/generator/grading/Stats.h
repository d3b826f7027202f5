#pragma once

#include <vector>

#include "tools/generator/solver/Technique.h"

namespace generator {

// How a level was solved: which techniques it took, in which order.
class Stats {
public:
    void AddTechnique(const Technique& technique, int usages = 1);

    int GetUsagesFor(const Technique& technique) const;
    int GetUsagesFor(const TechniquesCollection& techniques) const;
    int GetUsagesFor(TechniqueLevel level) const;
    // Returns the number of the first step that used a technique of this level, or -1.
    int GetFirstUsage(TechniqueLevel level) const;
    int CountUsedTechniques() const;

    std::vector<const Technique*> solutionOrder;  // one entry for each step
    bool isSolvable = false;
    float difficulty = 0;
    int gridChanges = 0;  // how often the way led on to another grid before this one was done
};

}  // namespace generator
