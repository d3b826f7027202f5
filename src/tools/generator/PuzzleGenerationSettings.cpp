#include "tools/generator/PuzzleGenerationSettings.h"

#include <numeric>

#include "tools/generator/solver/Techniques.h"

namespace generator {
namespace {

int CountUsages(const Stats& stats, const TechniquesCollection& techniques) {
    return std::accumulate(techniques.begin(), techniques.end(), 0, [&](int count, const Technique* technique) {
        return count + stats.GetUsagesFor(*technique);
    });
}

}  // namespace

bool PuzzleGenerationSettings::IsMet(const Stats& levelStats) const {
    // A solver turns to the last techniques only where all others are stuck.
    return stats.IsMet(levelStats) && CountUsages(levelStats, hardest) > 0 &&
           CountUsages(levelStats, Subsets) >= subsetsCount;
}

}  // namespace generator
