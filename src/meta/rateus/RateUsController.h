#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/base/Owner.h"
#include "game/screen/GameServices.h"
#include "meta/rateus/IRateUsController.h"

namespace analytics {
class AnalyticEvents;
}
namespace data {
class IDatabase;
}
namespace statistics {
class IStatisticsManager;
}

namespace meta {

class FeaturesActivationSettings;
class RankConfig;
class RateUsSettings;
class RateUsStorage;

// A rating is asked for when the player leaves the first rank, and again some levels after he put it off.
class RateUsController final : public engine::Owner,
                               public IRateUsController,
                               public game::IGameCompletedListener {
public:
    RateUsController(statistics::IStatisticsManager& statistics, analytics::AnalyticEvents& analytics,
                     const RankConfig& ranks, data::IConfigProvider<RateUsSettings>& settings,
                     data::IConfigProvider<FeaturesActivationSettings>& activation,
                     data::IDatabase& database);

    bool IsShown() const override;
    bool IsRequestNeeded() const override;
    void Rate(int rating) override;
    void Cancel() override;
    void MarkAsShown() override;

    void OnGameCompleted(game::GameState& gameState, bool win) override;

private:
    void OnPointsChanged(std::int64_t oldPoints, std::int64_t newPoints);
    std::int64_t FinishedLevels() const;

    statistics::IStatisticsManager& _statistics;
    analytics::AnalyticEvents& _analytics;
    const RankConfig& _ranks;
    data::IConfigProvider<RateUsSettings>& _settings;
    data::IConfigProvider<FeaturesActivationSettings>& _activation;
    RateUsStorage& _storage;
};

}  // namespace meta
