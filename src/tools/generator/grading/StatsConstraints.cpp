#include "tools/generator/grading/StatsConstraints.h"

namespace generator {

bool StatsConstraints::IsMet(const Stats& stats) const {
    return stats.isSolvable && solutionLength.Contains(static_cast<int>(stats.solutionOrder.size())) &&
           normalTechniquesCount.Contains(stats.GetUsagesFor(TechniqueLevel::Normal)) &&
           advancedTechniquesCount.Contains(stats.GetUsagesFor(TechniqueLevel::Advanced)) &&
           expertTechniquesCount.Contains(stats.GetUsagesFor(TechniqueLevel::Expert)) &&
           gridChanges.Contains(stats.gridChanges);
}

}  // namespace generator
