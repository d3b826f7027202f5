#include "game/play/StartLevelState.h"

#include "engine/async/Waits.h"
#include "game/board/IGridController.h"
#include "game/screen/GameContext.h"
#include "game/screen/IGameScreen.h"
#include "services/ads/IAdsManager.h"
#include "ui/activities/IActivity.h"
#include "ui/activities/IInputBlock.h"
#include "ui/activities/IScreensManager.h"

namespace game {

using namespace engine;

bool StartLevelState::IsGameScreenCurrent() const {
    return dynamic_cast<IGameScreen*>(_screensManager.CurrentScreen()) != nullptr;
}

Task<> StartLevelState::Play(GameContext& context) {
    const ui::InputBlockScope block(_inputBlock, true, false);
    while (_adsManager.IsFullScreenAdDisplaying()) co_await NextFrame();
    while (IsGameScreenCurrent() && !context.GameScreen.IsVisible()) co_await NextFrame();
    // The player may have left during any of these waits.
    if (context.HasExited() || !IsGameScreenCurrent()) co_return;
    if (auto* board = context.GetService<IGridController>()) co_await board->StartAnimation();
    if (context.HasExited() || !context.GameScreen.IsVisible()) co_return;
    context.Started();
    context.Enter<IPlayLevelState>();
}

}  // namespace game
