#pragma once

#include "meta/features/IFeatureActivator.h"

namespace data {
class IDatabase;
class IInternetManager;
template <class T>
class IConfigProvider;
}  // namespace data
namespace statistics {
class IStatisticsManager;
}

namespace meta {

class BoosterSettings;
class BoosterStorage;
class FeaturesActivationSettings;

// The player has the booster anyway, so nobody opens it, and it takes its turn anew at every start. As it
// asks for no levels, it goes first: that keeps the aid that writes all notes out of a newcomer's first
// level.
class BoosterFeatureActivator final : public FeatureActivator<BoosterFeatureActivator> {
public:
    BoosterFeatureActivator(data::IConfigProvider<BoosterSettings>& settings,
                            data::IConfigProvider<FeaturesActivationSettings>& activation,
                            data::IInternetManager& internet, statistics::IStatisticsManager& statistics,
                            data::IDatabase& database);

    meta::LayoutPlacement LayoutPlacement() const override { return LayoutPlacement::ChoiceComplexity; }
    int Priority() const override;
    bool IsActive() const override;
    bool CanActivate() const override;
    void Activate() override;

private:
    data::IConfigProvider<BoosterSettings>& _settings;
    data::IConfigProvider<FeaturesActivationSettings>& _activation;
    data::IInternetManager& _internet;
    statistics::IStatisticsManager& _statistics;
    BoosterStorage& _storage;
};

}  // namespace meta
