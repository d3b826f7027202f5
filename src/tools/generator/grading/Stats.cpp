/*
 * Works out figures about a solved level by counting through its list of steps each time, with
 * techniques told apart by their address.
 */
#include "tools/generator/grading/Stats.h"

#include <algorithm>
#include <numeric>
#include <set>

namespace generator {

void Stats::AddTechnique(const Technique& technique, int usages) {
    // Three usages append the same pointer three times and 0 adds nothing. The number must not be
    // negative, as the cast would make it huge.
    solutionOrder.insert(solutionOrder.end(), static_cast<std::size_t>(usages), &technique);
}

int Stats::GetUsagesFor(const Technique& technique) const {
    return static_cast<int>(std::ranges::count(solutionOrder, &technique));
}

int Stats::GetUsagesFor(const TechniquesCollection& techniques) const {
    return std::accumulate(
        techniques.begin(), techniques.end(), 0,
        [&](int count, const Technique* technique) { return count + GetUsagesFor(*technique); });
}

int Stats::GetUsagesFor(TechniqueLevel level) const {
    return static_cast<int>(std::ranges::count(solutionOrder, level, &Technique::Level));
}

int Stats::GetFirstUsage(TechniqueLevel level) const {
    const auto first = std::ranges::find(solutionOrder, level, &Technique::Level);
    // Steps count from 0, so a level first used in the opening step gives 0.
    return first == solutionOrder.end() ? -1 : static_cast<int>(first - solutionOrder.begin());
}

int Stats::CountUsedTechniques() const {
    return static_cast<int>(std::set(solutionOrder.begin(), solutionOrder.end()).size());
}

}  // namespace generator
