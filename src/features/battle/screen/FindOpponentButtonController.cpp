/*
 * Takes a press of the button all the way to an open level. StartBattle checks the guard and the
 * connection and launches Find, which holds the guard, catches errors and gives the lobby back. In
 * between, StartBattleAsync waits for the dialog's opponent, builds a level for it and opens the
 * game screen.
 */
#include "features/battle/screen/FindOpponentButtonController.h"

#include <utility>

#include "data/internet/IInternetManager.h"
#include "engine/base/Log.h"
#include "engine/ui/CanvasGroup.h"
#include "features/battle/BattleAnalytics.h"
#include "features/battle/BattleSettings.h"
#include "features/battle/level/BattleLevelsProvider.h"
#include "features/battle/screen/BattleFindOpponentDialog.h"
#include "game/screen/GameScreenData.h"
#include "model/LevelHintsComponents.h"
#include "ui/activities/Ask.h"
#include "ui/activities/IScreensManager.h"
#include "ui/toasts/IToastsManager.h"
#include "ui/toasts/InfoToasts.h"

namespace game {
class GameScreenView;
}

namespace battle {

void FindOpponentButtonController::StartBattle(engine::CanvasGroup& lobby) {
    if (_isFinding) return;
    // Sent ahead of the connection check, so a press made offline is counted too, but a press
    // during a search is not.
    _analytics.GetEvent<BattleFindOpponentEvent>().Send();
    if (!ui::RequireConnection(_internet, _toasts)) return;
    Start(Find(&lobby));
}

engine::Task<> FindOpponentButtonController::Find(engine::Ref<engine::CanvasGroup> lobby) {
    _isFinding = true;
    try {
        co_await StartBattleAsync(lobby);
    } catch (const std::exception& error) {
        engine::LogException(error, "the battle did not start");
    }
    _isFinding = false;
    // Also reached after an early co_return or a logged error, so a lobby without a battle does
    // not stay hidden.
    if (lobby) lobby->SetAlpha(1);
}

engine::Task<> FindOpponentButtonController::StartBattleAsync(engine::Ref<engine::CanvasGroup> lobby) {
    // Copied before the first wait, so a config that changes during the search does not alter the
    // lives and hints given below.
    const BattleOfferSettings offer = _settings.Get().Offer;
    const BattleBotPrototype prototype = _levels.CreateBotPrototype();
    BattleFindOpponentSettings search;
    search.PlayerInfo = &_profile;
    search.Lobby = lobby;
    const auto opponent = co_await ui::Ask<BattleFindOpponentDialog>(
        _dialogs, &BattleFindOpponentSettings::OpponentFound, search);
    if (!opponent) co_return;

    game::GameScreenData request;
    request.Level = _levels.GetNextLevel(prototype, *opponent);
    if (!request.Level) co_return;
    model::SetPerkLives(*request.Level, offer.ExtraLives);
    model::SetPerkHints(*request.Level, offer.ExtraHints);
    co_await _screens.OpenAsync<game::GameScreenView>(std::move(request));
}

}  // namespace battle
