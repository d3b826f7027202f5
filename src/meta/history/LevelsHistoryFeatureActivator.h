#pragma once

#include "core/features/LevelGatedActivator.h"
#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/data/json/JsonNode.h"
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
class LevelsHistoryFeatureActivator final : public core::LevelGatedActivator<LevelsHistoryFeatureActivator> {
public:
    LevelsHistoryFeatureActivator(statistics::IStatisticsManager& statistics,
                                  data::IConfigProvider<core::FeaturesActivationSettings>& activation,
                                  data::IDatabase& database,
                                  data::IConfigProvider<LevelsHistorySettings>& settings)
        : LevelGatedActivator("levels_history", statistics, activation),
          _unlocked(database.Get<LevelsHistoryStorage>().Unlocked),
          _settings(settings) {}

    core::LayoutPlacement LayoutPlacement() const override { return core::LayoutPlacement::MainScreen; }
    bool IsActive() const override { return _unlocked.Value() && _settings.Get().Enabled; }
    bool CanActivate() const override { return _settings.Get().Enabled && HasEnoughLevels(); }
    void Activate() override { _unlocked.SetValue(true); }

private:
    data::ValueData<bool>& _unlocked;
    data::IConfigProvider<LevelsHistorySettings>& _settings;
};

}  // namespace meta
