/*
 * Keeps the booster button on the screen in step with the booster controller while a level runs.
 * `Enable` must come first, since it finds the button; a screen without one is allowed.
 */
#include "game/tools/BoosterGameService.h"

#include "game/booster/BoosterAppbarButton.h"
#include "game/booster/IBoosterController.h"
#include "game/level/GameContext.h"
#include "game/level/IGameScreen.h"

namespace game {

void BoosterGameService::Enable(GameContext& context) {
    _indicator = context.GameScreen.GetElement<BoosterAppbarButton>();
}

void BoosterGameService::OnGameInitialized(GameState&) {
    // Shows the present state at once, as the events report only later changes.
    SetBooster(_boosterController.Booster().get());
    _boosterController.Activated.Subscribe(this, [this](const auto& booster) { SetBooster(booster.get()); });
    _boosterController.Expired.Subscribe(this, [this] { SetBooster(nullptr); });
}

void BoosterGameService::OnGameStopped(GameState&) {
    if (_indicator) _indicator->Disable();
    // Matches the subscriptions made in `OnGameInitialized`, so a stopped level no longer changes
    // the button.
    _boosterController.Activated.Unsubscribe(this);
    _boosterController.Expired.Unsubscribe(this);
}

void BoosterGameService::SetBooster(const Booster* booster) const {
    if (_indicator) _indicator->Enable(booster);
}

}  // namespace game
