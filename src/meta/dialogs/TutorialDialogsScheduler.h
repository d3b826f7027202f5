#pragma once

#include "game/level/GameServices.h"

namespace daily {
class DailyStorage;
}
namespace data {
class GenericStorage;
class IDatabase;
}  // namespace data
namespace game {
class GameScreenDialogsDispatcher;
}
namespace statistics {
class IStatisticsManager;
}

namespace meta {

// Offers to explain the game to whoever plays it for the first time, and the daily puzzle likewise.
class TutorialDialogsScheduler final : public game::IGameStartedListener {
public:
    TutorialDialogsScheduler(game::GameScreenDialogsDispatcher& scheduler,
                             statistics::IStatisticsManager& statistics, data::IDatabase& database);

    void OnGameStarted(game::GameState& gameState) override;

private:
    bool IsFirstLevel(const model::LevelInfo& level) const;

    game::GameScreenDialogsDispatcher& _scheduler;
    statistics::IStatisticsManager& _statistics;
    data::GenericStorage& _storage;
    daily::DailyStorage& _dailyStorage;
};

}  // namespace meta
