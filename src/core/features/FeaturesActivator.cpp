/*
 * Answers whether a feature is open, and opens it in the course of answering. A question passes
 * the queue, the feature's dependencies and its own condition, in that order. Each finished level
 * moves the queue on.
 */
#include "core/features/FeaturesActivator.h"

#include <algorithm>

#include "core/features/IFeatureActivator.h"
#include "core/features/SequentialFeaturesActivator.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"

namespace core {

void FeaturesActivator::OnAppLoaded() {
    _statistics.Get<statistics::ILevelStatistics>()->LevelCompleted.Subscribe(
        this, [this] { _sequence.UpdateMechanics(); });
}

bool FeaturesActivator::IsActive(engine::TypeKey type) {
    // This comes first, so a queued feature counts as closed even when its condition holds, and so
    // does whatever depends on it.
    if (_sequence.IsInSequence(type)) return false;
    const auto found = std::ranges::find(_features, type, &IFeatureActivator::Type);
    if (found == _features.end()) return false;
    IFeatureActivator& feature = **found;
    // Asking for the dependencies may open them.
    if (!std::ranges::all_of(feature.Dependencies(),
                             [&](engine::TypeKey other) { return IsActive(other); })) {
        // An already active feature also reads as closed here while a dependency is closed.
        // Dependencies must not form a circle, since each one is asked through this same method.
        return false;
    }
    if (feature.IsActive()) return true;
    if (!feature.CanActivate()) return false;
    feature.Activate();
    return true;
}

}  // namespace core
