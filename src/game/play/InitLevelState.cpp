/*
 * Prepares a level for play and hands over to the start state. The field is set up again and a
 * first selection made before the listeners of Initialized run; analytics and the save come after
 * them, so the save includes their changes.
 */
#include "game/play/InitLevelState.h"

#include "game/booster/IBoosterController.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/level/IGameFieldButton.h"
#include "game/level/IGameStatistics.h"
#include "game/play/ILevelEvent.h"

namespace game {

void InitLevelState::Enter(GameContext& context) {
    if (auto* field = context.GameScreen.GetElement<IGameFieldButton>()) field->ReInit(context.GameState);
    context.GameState.FirstSelect();
    context.LevelInfo().Open();
    context.Initialized();
    // The listeners may have changed the board.
    context.GameState.FirstSelect();
    SendOpenAnalytics(context);
    context.Save();
    context.Enter<IStartLevelState>();
}

void InitLevelState::SendOpenAnalytics(GameContext& context) {
    const model::LevelInfo& level = context.LevelInfo();
    if (level.IsReopen()) {
        _levelEvent.Reopen(level, _boosterController.Booster().get());
    } else {
        // Only a first opening counts as a start in the statistics; a reopened level is merely
        // reported.
        context.Statistics.Start(level);
        _levelEvent.Start(level, _boosterController.Booster().get());
    }
}

}  // namespace game
