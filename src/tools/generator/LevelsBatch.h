#pragma once

#include <map>
#include <mutex>
#include <optional>
#include <vector>

#include "tools/generator/LevelGrader.h"
#include "tools/generator/SudokuGenerator.h"
#include "tools/generator/checks/KnownSolutions.h"

namespace generator {

struct GradedLevel {
    int attempt;  // the number of the try that made it
    GeneratedSudoku level;
    Stats stats;
};

// Makes the levels of a pack on several threads: tries one seed after the other and keeps what meets the
// recipe and is no copy. Levels are accepted in the order of the tries, so the result does not depend on the
// number of threads or their speed.
class LevelsBatch {
public:
    LevelsBatch(const PuzzleGenerationSettings& recipe, std::uint32_t seed, KnownSolutions& knownSolutions);

    // Returns the levels, the easiest first.
    std::vector<GradedLevel> GenerateRange(int count, int threads);

private:
    void Work();
    std::optional<GradedLevel> TryMake(int attempt, std::uint32_t seed) const;
    void AcceptFinished();

    KnownSolutions& _knownSolutions;
    SudokuGenerator _generator;
    LevelGrader _grader;

    std::mutex _guard;  // guards all members below
    XORShift128 _seeds;
    int _nextAttempt = 0;
    int _nextAccepted = 0;  // all tries before this one are judged
    std::map<int, std::optional<GradedLevel>> _finished;
    std::size_t _count = 0;
    std::vector<GradedLevel> _accepted;
};

}  // namespace generator
