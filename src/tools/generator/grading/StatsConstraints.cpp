/*
 * Checks how a level was solved against the ranges of a pack; one figure outside its range is
 * enough to refuse it, and so is a level that could not be solved.
 */
#include "tools/generator/grading/StatsConstraints.h"

namespace generator {

bool StatsConstraints::IsMet(const Stats& stats) const {
    return stats.isSolvable &&
           MeetsConstraints(static_cast<int>(stats.solutionOrder.size()), solutionLength) &&
           MeetsConstraints(stats.GetUsagesFor(TechniqueLevel::Normal), normalTechniquesCount) &&
           MeetsConstraints(stats.GetUsagesFor(TechniqueLevel::Advanced), advancedTechniquesCount) &&
           MeetsConstraints(stats.GetUsagesFor(TechniqueLevel::Expert), expertTechniquesCount) &&
           MeetsConstraints(stats.gridChanges, gridChanges);
}

}  // namespace generator
