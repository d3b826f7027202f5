/*
 * Combines the level statistics of the bound kinds by asking each provider anew on every call:
 * counts are added up, the best streak is the highest and the best time the lowest.
 */
#include "meta/statistics/LevelStatisticsAggregator.h"

#include <algorithm>
#include <limits>

namespace statistics {

LevelStatisticsAggregator::LevelStatisticsAggregator(
    const engine::All<IAggregatedStatistics<ILevelStatistics>>& providers)
    : _providers(providers.begin(), providers.end()) {
    for (ILevelStatistics* provider : _providers) {
        // A win of any kind is raised again as the total's own event, so listeners need to
        // subscribe only here.
        provider->LevelCompleted.Subscribe(this, [this] { LevelCompleted.RaiseAll(); });
    }
}

std::int64_t LevelStatisticsAggregator::Sum(Count count) const {
    std::int64_t sum = 0;
    for (const ILevelStatistics* provider : _providers) sum += (provider->*count)();
    return sum;
}

std::int64_t LevelStatisticsAggregator::BestStreak() const {
    std::int64_t best = std::numeric_limits<std::int64_t>::min();
    for (const ILevelStatistics* provider : _providers) best = std::max(best, provider->BestStreak());
    return best;
}

std::int64_t LevelStatisticsAggregator::BestTime() const {
    // Starts at the top of the range, so that the first provider's value replaces it: 90 and 75
    // give 75.
    std::int64_t best = std::numeric_limits<std::int64_t>::max();
    for (const ILevelStatistics* provider : _providers) best = std::min(best, provider->BestTime());
    return best;
}

}  // namespace statistics
