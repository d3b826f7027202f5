#include "features/battle/screen/FindOpponentButtonController.h"

#include <utility>

#include "data/internet/IInternetManager.h"
#include "engine/base/Log.h"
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

void FindOpponentButtonController::StartBattle() {
    if (_isFinding) return;
    _analytics.GetEvent<BattleFindOpponentEvent>().Send();
    if (!ui::RequireConnection(_internet, _toasts)) return;
    Start(Find());
}

engine::Task<> FindOpponentButtonController::Find() {
    _isFinding = true;
    try {
        co_await StartBattleAsync();
    } catch (const std::exception& error) {
        engine::LogException(error, "the battle did not start");
    }
    _isFinding = false;
}

engine::Task<> FindOpponentButtonController::StartBattleAsync() {
    const BattleOfferSettings offer = _settings.Get().Offer;
    const BattleBotPrototype prototype = _levels.CreateBotPrototype();
    BattleFindOpponentSettings search;
    search.PlayerInfo = &_profile;
    const auto opponent = co_await ui::Ask<BattleFindOpponentDialog>(
        _dialogs, &BattleFindOpponentSettings::OpponentFound, search);
    if (!opponent) co_return;

    game::GameScreenData request;
    request.Level = _levels.GetNextLevel(prototype, *opponent);
    if (!request.Level) co_return;
    model::SetPerkLives(*request.Level, offer.ExtraLives);
    model::SetPerkHints(*request.Level, offer.ExtraHints);
    _screens.Open<game::GameScreenView>(std::move(request));
}

}  // namespace battle
