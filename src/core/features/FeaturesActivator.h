#pragma once

#include "core/features/IFeaturesActivator.h"
#include "core/lifecycle/AppListeners.h"

namespace statistics {
class IStatisticsManager;
}

namespace core {

class IFeatureActivator;
class ISequentialFeaturesActivator;

// A feature opens when somebody first asks for it after its conditions hold, so that it opens before the
// player's eyes.
class FeaturesActivator final : public IFeaturesActivator, public IAppLoadedListener, public engine::Owner {
public:
    FeaturesActivator(const engine::All<IFeatureActivator>& features, ISequentialFeaturesActivator& sequence,
                      statistics::IStatisticsManager& statistics)
        : _features(features), _sequence(sequence), _statistics(statistics) {}

    void OnAppLoaded() override;

protected:
    bool IsActive(engine::TypeKey type) override;

private:
    const engine::All<IFeatureActivator>& _features;
    ISequentialFeaturesActivator& _sequence;
    statistics::IStatisticsManager& _statistics;
};

}  // namespace core
