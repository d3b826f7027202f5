/*
 * Joins three game listener interfaces to the analytics events, holding references to services
 * owned elsewhere and a pointer to the game in progress. OnGameStarted sets the pointer, SendPart
 * needs it and OnGameStopped clears it. The other senders work from the level they are given, the
 * statistics and the ad totals.
 */
#pragma once

#include "engine/base/Owner.h"
#include "game/level/GameServices.h"

namespace ads {
class AdsStorage;
class IAdRevenuePaidEvent;
}  // namespace ads
namespace analytics {
class AnalyticEvents;
}
namespace data {
template <class T>
class IConfigProvider;
class IDatabase;
}  // namespace data
namespace game {
class IBoosterController;
class ILevelEvent;
}  // namespace game
namespace model {
class LevelCell;
}
namespace statistics {
class ICoreLevelStatistics;
class IStatisticsManager;
}  // namespace statistics

namespace meta {

class LevelRangeAdRevenueSettings;

// Reports how levels end, and what the player has reached by that.
class GameAnalyticsSender final : public game::IGameStartedListener,
                                  public game::IGameStoppedListener,
                                  public game::IGameCompletedListener,
                                  public engine::Owner {
public:
    // The services kept as references must outlive this object. The database serves only to look
    // up the ads storage, and adRevenuePaid only to subscribe.
    GameAnalyticsSender(analytics::AnalyticEvents& analytics, game::ILevelEvent& levelEvent,
                        statistics::IStatisticsManager& statistics,
                        game::IBoosterController& boosterController,
                        data::IConfigProvider<LevelRangeAdRevenueSettings>& rangeRevenueSettings,
                        data::IDatabase& database, ads::IAdRevenuePaidEvent& adRevenuePaid);

    void OnGameStarted(game::GameState& gameState) override;
    void OnGameStopped(game::GameState& gameState) override;
    void OnGameCompleted(game::GameState& gameState, bool win) override;

private:
    void SendWin(const model::LevelInfo& level);
    void SendAdRevenueOfLevels();
    // Moves the marks in _adsStorage that AdsSyncListener also sets after a sync.
    void SendRangeRevenue(const model::LevelInfo& level);
    void SendAverageTime(const model::LevelInfo& level);
    void SendPart(model::LevelCell& cell);

    analytics::AnalyticEvents& _analytics;
    game::ILevelEvent& _levelEvent;
    statistics::IStatisticsManager& _statistics;
    game::IBoosterController& _boosterController;
    data::IConfigProvider<LevelRangeAdRevenueSettings>& _rangeRevenueSettings;
    ads::AdsStorage& _adsStorage;
    game::GameState* _gameState = nullptr;
};

}  // namespace meta
