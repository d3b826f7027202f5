#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/data/json/JsonNode.h"
#include "meta/features/FeaturesActivationSettings.h"
#include "meta/features/IFeatureActivator.h"
#include "meta/history/LevelsHistoryStorage.h"

namespace meta {

// Whether players get to see the history. Left levels are recorded either way.
class LevelsHistorySettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override {
        Enabled = engine::JsonNode::Parse(json)["enabled"].AsBool();
    }

    bool Enabled = false;
};

// Opens the history once enough levels are won, for as long as the settings allow it.
class LevelsHistoryFeatureActivator final : public FeatureActivator<LevelsHistoryFeatureActivator> {
public:
    LevelsHistoryFeatureActivator(statistics::IStatisticsManager& statistics,
                                  data::IConfigProvider<FeaturesActivationSettings>& activation,
                                  data::IDatabase& database,
                                  data::IConfigProvider<LevelsHistorySettings>& settings)
        : _statistics(statistics),
          _activation(activation),
          _unlocked(database.Get<LevelsHistoryStorage>().Unlocked),
          _settings(settings) {}

    meta::LayoutPlacement LayoutPlacement() const override { return meta::LayoutPlacement::MainScreen; }
    int Priority() const override { return LevelsToOpen(); }
    bool IsActive() const override { return _unlocked.Value() && _settings.Get().Enabled; }
    bool CanActivate() const override {
        return _settings.Get().Enabled &&
               _statistics.Get<statistics::ILevelStatistics>()->FinishedCount() >= LevelsToOpen();
    }
    void Activate() override { _unlocked.SetValue(true); }

private:
    int LevelsToOpen() const { return _activation.Get().GetLevelsToOpen("levels_history"); }

    statistics::IStatisticsManager& _statistics;
    data::IConfigProvider<FeaturesActivationSettings>& _activation;
    data::ValueData<bool>& _unlocked;
    data::IConfigProvider<LevelsHistorySettings>& _settings;
};

}  // namespace meta
