#pragma once

#include "game/screen/GameServices.h"

namespace daily {
class DailyStorage;
}
namespace data {
class GenericStorage;
class IDatabase;
}  // namespace data
namespace statistics {
class IStatisticsManager;
}

namespace game {

class GameScreenDialogsDispatcher;

// Offers to explain the game to whoever plays it for the first time, and the daily puzzle likewise.
class TutorialDialogsScheduler final : public IGameStartedListener {
public:
    TutorialDialogsScheduler(GameScreenDialogsDispatcher& scheduler,
                             statistics::IStatisticsManager& statistics, data::IDatabase& database);

    void OnGameStarted(GameState& gameState) override;

private:
    bool IsFirstLevel(const model::LevelInfo& level) const;

    GameScreenDialogsDispatcher& _scheduler;
    statistics::IStatisticsManager& _statistics;
    data::GenericStorage& _storage;
    daily::DailyStorage& _dailyStorage;
};

}  // namespace game
