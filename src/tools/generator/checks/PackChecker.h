#pragma once

#include <map>
#include <string>
#include <string_view>

#include "tools/generator/LevelGrader.h"
#include "tools/generator/checks/KnownSolutions.h"
#include "tools/generator/solver/CompletionSearch.h"

namespace generator {

// Checks the levels of a pack, one after the other, against its recipe.
class PackChecker {
public:
    // Levels that are copies of known ones are faults; all that pass become known.
    PackChecker(const PuzzleGenerationSettings& recipe, KnownSolutions& knownSolutions);

    // Returns what is wrong with a level, or an empty text if nothing is.
    std::string FindFault(std::string_view definition);

    // Returns how many of the levels seen so far take each technique.
    const std::map<const Technique*, int>& UsedTechniques() const { return _usedTechniques; }

private:
    std::string FindFault(const Board& problem, const Board& solution);

    KnownSolutions& _knownSolutions;
    Board _empty;
    CompletionSearch _search;
    LevelGrader _grader;
    std::map<const Technique*, int> _usedTechniques;
    Stats _before;  // of the level before
};

}  // namespace generator
