/*
 * Declares the controller that tracks whether a rating is due. It learns of progress in two ways,
 * through a subscription to the player's points and as a listener for completed games, and answers
 * through `IRateUsController`. What it remembers lies in `RateUsStorage`, not in the object
 * itself.
 */
#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/base/Owner.h"
#include "game/level/GameServices.h"
#include "meta/rateus/IRateUsController.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class FeaturesActivationSettings;
}
namespace data {
class IDatabase;
}
namespace ranks {
class RankConfig;
}
namespace statistics {
class IStatisticsManager;
}

namespace meta {

class RateUsSettings;
class RateUsStorage;

// A rating is asked for when the player leaves the first rank, and again some levels after he put it off.
class RateUsController final : public engine::Owner,
                               public IRateUsController,
                               public game::IGameCompletedListener {
public:
    // Subscribes to the points while constructing, so changes made before the controller exists go
    // unnoticed.
    RateUsController(statistics::IStatisticsManager& statistics, analytics::AnalyticEvents& analytics,
                     const ranks::RankConfig& ranks, data::IConfigProvider<RateUsSettings>& settings,
                     data::IConfigProvider<core::FeaturesActivationSettings>& activation,
                     data::IDatabase& database);

    bool IsShown() const override;
    bool IsRequestNeeded() const override;
    void Rate(int rating) override;
    void Cancel() override;
    void MarkAsShown() override;

    // Lost games are ignored. A win matters only after the player has put a rating off.
    void OnGameCompleted(game::GameState& gameState, bool win) override;

private:
    void OnPointsChanged(std::int64_t oldPoints, std::int64_t newPoints);
    // The shared measure for the opening threshold, the moment of a refusal and the distance from
    // it, so these numbers can be compared directly.
    std::int64_t FinishedLevels() const;

    statistics::IStatisticsManager& _statistics;
    analytics::AnalyticEvents& _analytics;
    const ranks::RankConfig& _ranks;
    data::IConfigProvider<RateUsSettings>& _settings;
    data::IConfigProvider<core::FeaturesActivationSettings>& _activation;
    // Belongs to the database, which must outlive this reference.
    RateUsStorage& _storage;
};

}  // namespace meta
