#include "game/play/PlayLevelState.h"

#include "game/play/GameState.h"
#include "game/screen/GameContext.h"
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
    if (model::LivesDepleted(context.LevelInfo())) OnDefeat();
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
