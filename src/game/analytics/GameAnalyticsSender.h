/*
 * Declares one listener for the start, stop and completion of a game, with private methods for the
 * separate reports. Those that take a level get it as const, while SendPart gets a cell that it
 * may change. The services are held by reference and have to outlive the sender; the game is the
 * one member that can be pointed elsewhere later.
 */
#pragma once

#include "engine/base/Owner.h"
#include "game/screen/GameServices.h"

namespace ads {
class AdsStorage;
class IAdRevenuePaidEvent;
}  // namespace ads
namespace analytics {
class AnalyticEvents;
}
namespace data {
class IDatabase;
template <class T>
class IConfigProvider;
}  // namespace data
namespace meta {
class IBoosterController;
}
namespace model {
class LevelCell;
}
namespace statistics {
class ICoreLevelStatistics;
class IStatisticsManager;
}  // namespace statistics

namespace game {

class ILevelEvent;
class LevelRangeAdRevenueSettings;

// Reports how levels end, and what the player has reached by that.
class GameAnalyticsSender final : public IGameStartedListener,
                                  public IGameStoppedListener,
                                  public IGameCompletedListener,
                                  public engine::Owner {
public:
    // The database and `adRevenuePaid` have no members of their own here. `_adsStorage` is a
    // reference, so the constructor has to bind it.
    GameAnalyticsSender(analytics::AnalyticEvents& analytics, ILevelEvent& levelEvent,
                        statistics::IStatisticsManager& statistics,
                        meta::IBoosterController& boosterController,
                        data::IConfigProvider<LevelRangeAdRevenueSettings>& rangeRevenueSettings,
                        data::IDatabase& database, ads::IAdRevenuePaidEvent& adRevenuePaid);

    void OnGameStarted(GameState& gameState) override;
    void OnGameStopped(GameState& gameState) override;
    void OnGameCompleted(GameState& gameState, bool win) override;

private:
    void SendWin(const model::LevelInfo& level);
    void SendAdRevenueOfLevels();
    void SendRangeRevenue(const model::LevelInfo& level);
    void SendAverageTime(const model::LevelInfo& level);
    void SendPart(model::LevelCell& cell);

    analytics::AnalyticEvents& _analytics;
    ILevelEvent& _levelEvent;
    statistics::IStatisticsManager& _statistics;
    meta::IBoosterController& _boosterController;
    data::IConfigProvider<LevelRangeAdRevenueSettings>& _rangeRevenueSettings;
    ads::AdsStorage& _adsStorage;
    // This is null until a game is set, so code that can run earlier has to check it. The pointer
    // does not keep the game alive.
    GameState* _gameState = nullptr;
};

}  // namespace game
