/*
 * Forgives the first wrong digit and explains it in a bubble. HandleError spends the stored flag
 * and starts ShowBubble, which keeps the dialog open until the reading time is up, the token is
 * cancelled or another screen is current.
 */
#include "game/input/FastInputErrorHandler.h"

#include "engine/async/Waits.h"
#include "game/board/CellAdapter.h"
#include "game/board/GridsBuilder.h"
#include "game/input/FastInputErrorDialog.h"
#include "game/input/FastInputEvents.h"
#include "game/input/FastInputStorage.h"
#include "game/level/IGameScreen.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IScreensManager.h"

namespace game {

using namespace engine;

namespace {

// Closes the dialog in any case, also when the game screen is gone before its time.
struct OpenBubble {
    ui::IDialogsManager& dialogs;
    ~OpenBubble() { dialogs.Close<FastInputErrorDialog>(); }
};

}  // namespace

FastInputErrorHandler::FastInputErrorHandler(ui::IDialogsManager& dialogsManager, GridsBuilder& grid,
                                             analytics::AnalyticEvents& analytics,
                                             ui::IScreensManager& screensManager, data::IDatabase& database)
    : _dialogsManager(dialogsManager),
      _grid(grid),
      _analytics(analytics),
      _storage(database.Get<FastInputStorage>()),
      _screensManager(screensManager) {}

bool FastInputErrorHandler::HandleError(GameState&, model::LevelCell& cell, int) {
    // The flag is kept in storage, so from the second mistake on nothing is forgiven here.
    if (_storage.ErrorHandled) return false;
    _storage.ErrorHandled.SetValue(true);
    // A cancelled source stays cancelled, so each bubble gets a fresh one.
    _cts.Cancel();
    _cts = CancellationSource();
    _analytics.GetEvent<FastInputErrorHandledEvent>().Send();
    Start(ShowBubble(cell, _cts.Token()));
    return true;
}

bool FastInputErrorHandler::IsGameScreenCurrent() const {
    return dynamic_cast<IGameScreen*>(_screensManager.CurrentScreen()) != nullptr;
}

Task<> FastInputErrorHandler::ShowBubble(model::LevelCell& cell, CancellationToken token) {
    constexpr double ReadingTime = 3;
    const CellAdapter* view = _grid.GetCell(cell);
    // Without a view there is no bubble, yet the mistake stays forgiven.
    if (!view) co_return;
    // Made before the first wait, so that its destructor closes the dialog even if the coroutine
    // is destroyed while the dialog is opening.
    const OpenBubble bubble{_dialogsManager};
    co_await _dialogsManager.OpenAsync<FastInputErrorDialog>(
        FastInputErrorDialog::Settings(cell, view->View));
    // Taken after the opening, so that the opening does not use up reading time.
    const double end = FrameLoop::Current().Now(Clock::Game) + ReadingTime;
    co_await Until([&] {
        return token.IsCancelled() || !IsGameScreenCurrent() || FrameLoop::Current().Now(Clock::Game) >= end;
    });
}

}  // namespace game
