#pragma once

#include <string>
#include <unordered_set>

#include "tools/generator/solver/Board.h"

namespace generator {

// Recognises solutions that players would feel to have seen before: turned, mirrored or with other digits in
// the same places.
class KnownSolutions {
public:
    // Returns false if a copy of the solution is known already.
    bool Add(const Board& solution) { return _known.insert(CommonForm(solution)).second; }

private:
    // Returns a canonical text, which is the same for all copies of a solution.
    static std::string CommonForm(const Board& solution);

    std::unordered_set<std::string> _known;
};

}  // namespace generator
