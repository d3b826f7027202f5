/*
 * Resets the level in place and hands it to the start state, all within Enter. The restart event
 * goes out before the reset and the start event after it, so the first sees the old attempt and
 * the second the fresh one.
 */
#include "game/play/RestartLevelState.h"

#include "game/booster/IBoosterController.h"
#include "game/header/ITimeView.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/level/IGridController.h"
#include "game/play/ILevelEvent.h"
#include "game/tools/LevelPerks.h"

namespace game {

void RestartLevelState::Enter(GameContext& context) {
    model::LevelInfo& level = context.LevelInfo();
    _levelEvent.Restart(level, _boosterController.Booster().get());
    ResetPerkResources(context, _analytics);
    level.Restart();
    context.GameState.FirstSelect();
    _levelEvent.StartBI(level, _boosterController.Booster().get());
    ShowBeginning(context);
    context.Initialized();
    // The listeners may have changed the selection.
    context.GameState.FirstSelect();
    context.Save();
    context.Enter<IStartLevelState>();
}

void RestartLevelState::ShowBeginning(GameContext& context) {
    if (auto* board = context.GetService<IGridController>()) {
        Start(board->ZoomOutAsync(true));
        board->ShowCells();
    }
    if (auto* clock = context.GameScreen.GetElement<ITimeView>())
        clock->UpdateTimer(context.LevelInfo().time);
}

}  // namespace game
