/*
 * Takes a lost level from defeat to the player's choice. Entering marks the level as lost, clears
 * its save and opens the defeat dialog after a pause of one second. The dialog's callbacks then
 * continue, restart, start another level or record an exit. The first exit type set is the one
 * that counts, and Exit drops the context pointer, which turns later callbacks into no-ops.
 */
#include "game/play/LoseLevelState.h"

#include "engine/async/Waits.h"
#include "engine/base/Guarded.h"
#include "game/booster/IBoosterController.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/level/IGameScreen.h"
#include "game/level/IGameStatistics.h"
#include "game/level/IGridController.h"
#include "game/play/DefeatDialogSettings.h"
#include "game/play/ILevelEvent.h"
#include "game/saving/LevelHistoryRemoveService.h"
#include "model/LevelLivesComponent.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IInputBlock.h"

namespace game {

using namespace engine;

namespace {

constexpr double PauseBeforeDialog = 1;

}  // namespace

void LoseLevelState::Enter(GameContext& context) {
    // If the same object is entered for a second defeat, an old choice left here would make
    // SetExitType ignore the new one.
    _exitType.reset();
    _gameContext = &context;
    Start(DefeatAsync());
}

// Leaving by any other way than the dialog's buttons also counts as giving up.
void LoseLevelState::Exit() {
    // This changes nothing if a button has already set the type. Continue, for example, sets its
    // own first, so a following Exit adds no loss.
    if (_gameContext) SetExitType(ExitType::Exit);
    _gameContext = nullptr;
}

Task<> LoseLevelState::DefeatAsync() {
    if (!_gameContext) co_return;
    _gameContext->SetResult(false);
    _gameContext->GameState.Activity = false;
    _gameContext->Completed(false);
    _gameContext->ClearSave();
    const ui::InputBlockScope blocked(_inputBlock);
    co_await Delay(PauseBeforeDialog);
    // The state may have been left during the pause, and Exit has then cleared the pointer.
    if (!_gameContext) co_return;
    if (auto* board = _gameContext->GetService<IGridController>()) board->HideCells();
    co_await _dialogsManager.OpenAsync<meta::DefeatDialog>(MakeSettings(*_gameContext));
}

std::shared_ptr<DefeatDialogSettings> LoseLevelState::MakeSettings(GameContext& context) {
    auto settings = std::make_shared<DefeatDialogSettings>();
    settings->LevelInfo = context.GameState.SharedLevelInfo();
    settings->PossibleCasualties = _casualtiesController.GetActualCasualtiesSortedByPriority();
    // The dialog may still be there when the level has gone.
    settings->CancelCallback = Guarded(this, [this] {
        if (_gameContext) Continue();
    });
    // Only records the exit; it neither closes the dialog nor enters another state.
    settings->CloseCallback = Guarded(this, [this] {
        if (_gameContext) SetExitType(ExitType::Exit);
    });
    settings->ResetOrNewGameCallback = Guarded(this, [this](std::shared_ptr<model::LevelInfo> level) {
        if (!_gameContext) return;
        // A null level asks for the present one to begin again.
        level ? StartNewGame(std::move(level)) : Restart();
    });
    return settings;
}

void LoseLevelState::SetExitType(ExitType type) {
    if (_exitType) return;
    _exitType = type;
    OnExit(*_gameContext, type);
}

void LoseLevelState::OnExit(GameContext& context, ExitType type) {
    if (type == ExitType::Exit || type == ExitType::NewGame) context.Statistics.Lose(context.LevelInfo());
}

void LoseLevelState::Continue() {
    SetExitType(ExitType::Continue);
    GameContext& context = *_gameContext;
    if (auto* board = context.GetService<IGridController>()) board->ShowCells();
    context.GameState.Activity = true;
    CloseDialogs();
    // The life must be there before play is entered, because PlayLevelState goes straight back to
    // defeat when lives are depleted. Saving then restores the save that DefeatAsync has cleared.
    model::AddLive(context.LevelInfo());
    context.Save();
    RemoveFromHistory();
    context.Enter<IPlayLevelState>();
}

void LoseLevelState::Restart() {
    SetExitType(ExitType::Restart);
    CloseDialogs();
    RemoveFromHistory();
    GameContext& context = *_gameContext;
    context.Stopped();
    context.Enter<IRestartLevelState>();
}

void LoseLevelState::StartNewGame(std::shared_ptr<model::LevelInfo> level) {
    SetExitType(ExitType::NewGame);
    CloseDialogs();
    // The event receives the old level and its booster, so it goes out before the screen starts
    // the new level.
    _levelEvent.NewGame(_gameContext->LevelInfo(), _boosterController.Booster().get());
    level->price = model::LevelPrice::Free;
    _gameContext->GameScreen.StartLevel(std::move(level));
}

void LoseLevelState::CloseDialogs() {
    _dialogsManager.Close<meta::DefeatDialog>();
    _dialogsManager.Close<meta::DefeatFomoDialog>();
}

void LoseLevelState::RemoveFromHistory() {
    if (auto* history = _gameContext->GetService<LevelHistoryRemoveService>())
        history->Remove(_gameContext->LevelInfo());
}

}  // namespace game
