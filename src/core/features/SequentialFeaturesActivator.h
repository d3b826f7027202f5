#pragma once

#include <vector>

#include "core/lifecycle/AppListeners.h"
#include "engine/container/Container.h"

namespace core {

class IFeatureActivator;

class ISequentialFeaturesActivator {
public:
    virtual ~ISequentialFeaturesActivator() = default;
    // Returns true if the feature could open, but has to wait for its turn.
    virtual bool IsInSequence(engine::TypeKey feature) const = 0;
    // Lets the next features in the queue open.
    virtual void UpdateMechanics() = 0;
};

// After an update of the game or with restored progress many features could open at once, and the player
// would understand none of them. So they queue: each step opens the features of one priority, and no two of
// them in the same place.
class SequentialFeaturesActivator final : public ISequentialFeaturesActivator, public IAppLoadedListener {
public:
    explicit SequentialFeaturesActivator(const engine::All<IFeatureActivator>& features)
        : _features(features) {}

    void OnAppLoaded() override;
    bool IsInSequence(engine::TypeKey feature) const override;
    void UpdateMechanics() override;

private:
    const engine::All<IFeatureActivator>& _features;
    std::vector<IFeatureActivator*> _queue;
};

}  // namespace core
