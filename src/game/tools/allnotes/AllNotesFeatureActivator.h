#pragma once

#include "core/features/LevelGatedActivator.h"

namespace data {
class GenericStorage;
class IDatabase;
}  // namespace data

namespace game {

class AllNotesSettings;

// Opens the aid that writes all notes. The number of levels only says when its turn comes.
class AllNotesFeatureActivator final : public core::LevelGatedActivator<AllNotesFeatureActivator> {
public:
    AllNotesFeatureActivator(statistics::IStatisticsManager& statistics,
                             data::IConfigProvider<AllNotesSettings>& settings,
                             data::IConfigProvider<core::FeaturesActivationSettings>& activation,
                             data::IDatabase& database);

    core::LayoutPlacement LayoutPlacement() const override { return core::LayoutPlacement::GameScreen; }
    bool IsActive() const override;
    bool CanActivate() const override { return true; }
    void Activate() override;

private:
    data::IConfigProvider<AllNotesSettings>& _settings;
    data::GenericStorage& _storage;
};

}  // namespace game
