/*
 * Finds the provider for an interface by trying a cast on each in turn, and remembers the answer
 * by type.
 */
#include "meta/statistics/StatisticsManager.h"

#include <algorithm>

namespace statistics {

StatisticsManager::StatisticsManager(const engine::All<IStatisticsProvider>& providers)
    : _providers(providers) {
    // Aggregators go first so that ILevelStatistics yields the totals, not a single kind of level.
    // A stable partition keeps the binding order within both groups.
    std::ranges::stable_partition(_providers, [](IStatisticsProvider* provider) {
        return dynamic_cast<IStatisticsAggregator*>(provider) != nullptr;
    });
}

void* StatisticsManager::Find(engine::PartType type) {
    if (const auto known = _found.find(*type.type); known != _found.end()) return known->second;
    void* found = FindWhere([&](IStatisticsProvider& provider) { return type.cast(&provider); });
    // Only hits are kept; an interface without a provider is searched for again each time.
    if (found) _found.emplace(*type.type, found);
    return found;
}

void* StatisticsManager::FindWhere(const Match& match) {
    for (IStatisticsProvider* provider : _providers) {
        if (void* found = match(*provider)) return found;
    }
    return nullptr;
}

}  // namespace statistics
