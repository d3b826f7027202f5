#include "game/play/StartLevelState.h"

#include "engine/async/Waits.h"
#include "game/level/GameContext.h"
#include "game/level/IGameScreen.h"
#include "game/level/IGridController.h"
#include "services/ads/IAdsManager.h"
#include "ui/activities/IActivity.h"
#include "ui/activities/IInputBlock.h"
#include "ui/activities/IScreensManager.h"
#include "ui/activities/LongWait.h"

namespace game {

using namespace engine;

bool StartLevelState::IsGameScreenCurrent() const {
    return dynamic_cast<IGameScreen*>(_screensManager.CurrentScreen()) != nullptr;
}

// A video that the player has asked for may still take seconds to begin.
Task<> StartLevelState::AwaitEndOfAd() {
    if (!_adsManager.IsFullScreenAdDisplaying()) co_return;
    const ui::LongWait waiting(_inputBlock);
    while (_adsManager.IsFullScreenAdDisplaying()) co_await NextFrame();
}

Task<> StartLevelState::Play(GameContext& context) {
    const ui::InputBlockScope block(_inputBlock, true, false);
    co_await AwaitEndOfAd();
    while (IsGameScreenCurrent() && !context.GameScreen.IsVisible()) co_await NextFrame();
    // The player may have left during any of these waits.
    if (context.HasExited() || !IsGameScreenCurrent()) co_return;
    if (auto* board = context.GetService<IGridController>()) co_await board->StartAnimation();
    if (context.HasExited() || !context.GameScreen.IsVisible()) co_return;
    context.Started();
    context.Enter<IPlayLevelState>();
}

}  // namespace game
