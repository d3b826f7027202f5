/*
 * Holds back features that could all open when the game is loaded, and releases them in steps. The
 * queue is filled once, so a feature whose condition comes true later never waits in it. Release
 * only removes a feature from the queue; it is activated when somebody next asks for it.
 */
#include "core/features/SequentialFeaturesActivator.h"

#include <algorithm>
#include <set>

#include "core/features/IFeatureActivator.h"

namespace core {

void SequentialFeaturesActivator::OnAppLoaded() {
    std::ranges::copy_if(_features, std::back_inserter(_queue), [](const IFeatureActivator* feature) {
        return feature->IsSequenced() && !feature->IsActive() && feature->CanActivate();
    });
    // `UpdateMechanics` takes the front as the lowest priority, so the queue must stay sorted.
    std::ranges::stable_sort(_queue, {}, &IFeatureActivator::Priority);
    UpdateMechanics();
}

bool SequentialFeaturesActivator::IsInSequence(engine::TypeKey feature) const {
    return std::ranges::find(_queue, feature, &IFeatureActivator::Type) != _queue.end();
}

// With priorities 5, 5 and 8, where both fives show on the main screen, three calls release one
// feature each.
void SequentialFeaturesActivator::UpdateMechanics() {
    if (_queue.empty()) return;
    const int priority = _queue.front()->Priority();
    std::set<LayoutPlacement> taken;
    std::erase_if(_queue, [&](const IFeatureActivator* feature) {
        return feature->Priority() == priority && taken.insert(feature->LayoutPlacement()).second;
    });
}

}  // namespace core
