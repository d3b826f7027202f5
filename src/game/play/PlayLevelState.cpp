#include "game/play/PlayLevelState.h"

#include "engine/async/Waits.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "model/LevelLivesComponent.h"

namespace game {

void PlayLevelState::Enter(GameContext& context) {
    _gameContext = &context;
    _hasResult = false;
    context.SetResult(std::nullopt);
    context.GameState.Activity = true;
    context.GameState.DefeatEvent.Subscribe(this, &PlayLevelState::OnDefeat);
    context.GameState.SuccessGameEvent.Subscribe(this, &PlayLevelState::OnWin);
    // A level can come back from its save without lives.
    if (model::LivesDepleted(context.LevelInfo())) return OnDefeat();
    Start(WinIfSolved());
}

// A hint that a slow video has paid for may have filled the last cell behind the pause. The win waits until
// this state is fully entered, or its routines would be switched on after the result.
engine::Task<> PlayLevelState::WinIfSolved() {
    co_await engine::AtPoint(engine::FramePoint::LateUpdate);
    if (_gameContext && _gameContext->LevelInfo().IsSolved()) _gameContext->GameState.AutoFinish();
}

void PlayLevelState::OnDefeat() {
    _hasResult = true;
    _gameContext->Enter<ILoseLevelState>();
}

void PlayLevelState::OnWin(model::LevelCell& cell) {
    _hasResult = true;
    _gameContext->Enter<ICompleteLevelState>(&cell);
}

void PlayLevelState::Exit() {
    if (!_gameContext) return;
    GameContext& context = *std::exchange(_gameContext, nullptr);
    if (!_hasResult) context.Save();
    context.GameState.DefeatEvent.Unsubscribe(this);
    context.GameState.SuccessGameEvent.Unsubscribe(this);
}

}  // namespace game
