#pragma once

#include "meta/features/IFeatureActivator.h"

namespace data {
class GenericStorage;
class IDatabase;
template <class T>
class IConfigProvider;
}  // namespace data
namespace meta {
class FeaturesActivationSettings;
}
namespace statistics {
class IStatisticsManager;
}

namespace game {

class AllNotesSettings;

// Opens the aid that writes all notes. The number of levels only says when its turn comes.
class AllNotesFeatureActivator final : public meta::FeatureActivator<AllNotesFeatureActivator> {
public:
    AllNotesFeatureActivator(statistics::IStatisticsManager& statistics,
                             data::IConfigProvider<AllNotesSettings>& settings,
                             data::IConfigProvider<meta::FeaturesActivationSettings>& activation,
                             data::IDatabase& database);

    meta::LayoutPlacement LayoutPlacement() const override { return meta::LayoutPlacement::GameScreen; }
    int Priority() const override { return LevelsToOpen(); }
    bool IsActive() const override;
    bool CanActivate() const override { return true; }
    void Activate() override;

private:
    int LevelsToOpen() const;

    data::IConfigProvider<AllNotesSettings>& _settings;
    data::IConfigProvider<meta::FeaturesActivationSettings>& _activation;
    data::GenericStorage& _storage;
};

}  // namespace game
