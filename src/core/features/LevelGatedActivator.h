#pragma once

#include "core/features/FeaturesActivationSettings.h"
#include "core/features/IFeatureActivator.h"
#include "data/settings/BaseDataRemoteConfig.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"

namespace core {

// The base of the rule of a feature that waits for so many finished levels, of whatever kind. The settings
// give their number under the feature's key, and that number is also its place in the queue.
template <class Feature>
class LevelGatedActivator : public FeatureActivator<Feature> {
public:
    int Priority() const final { return LevelsToOpen(); }
    int LevelsToOpen() const { return _activation.Get().GetLevelsToOpen(_key); }

protected:
    LevelGatedActivator(const char* key, statistics::IStatisticsManager& statistics,
                        data::IConfigProvider<FeaturesActivationSettings>& activation)
        : _key(key), _statistics(statistics), _activation(activation) {}

    bool HasEnoughLevels() const {
        return _statistics.Get<statistics::ILevelStatistics>()->FinishedCount() >= LevelsToOpen();
    }

private:
    const char* _key;
    statistics::IStatisticsManager& _statistics;
    data::IConfigProvider<FeaturesActivationSettings>& _activation;
};

}  // namespace core
