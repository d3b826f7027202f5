/*
 * On a click, asks the statistics for the favorite difficulty, generates a level of it and then
 * opens GameScreenView, in that order.
 */
#include "provisional/NewGameButton.h"

#include "data/levels/ILevelInfosManager.h"
#include "meta/statistics/ICoreLevelStatistics.h"
#include "meta/statistics/IStatisticsManager.h"
#include "ui/activities/IScreensManager.h"

namespace game {
class GameScreenView;
}

namespace provisional {

void NewGameButton::OnClick() {
    _levels->GenerateNewLevelInfoWithSave(
        _statistics->Get<statistics::ICoreLevelStatistics>()->FavoriteDifficulty());
    _screens->Open<game::GameScreenView>();
}

}  // namespace provisional
