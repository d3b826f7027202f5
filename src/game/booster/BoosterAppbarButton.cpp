/*
 * Shows the button while there is a booster and ties its countdown to the component that drives
 * it. The controller passes the current booster in when it is enabled and releases the timer when
 * it is disabled.
 */
#include "game/booster/BoosterAppbarButton.h"

#include "core/time/TimerView.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"
#include "game/booster/Booster.h"
#include "game/booster/IBoosterController.h"

namespace game {

void BoosterAppbarButton::Enable(const Booster* booster) {
    // A fade still running would overwrite the alpha set next.
    engine::KillTweens(&GetCanvasGroup());
    GetCanvasGroup().SetAlpha(1);
    GetNode().SetActive(booster != nullptr);
    _permanentView->SetActive(true);
    _timer->GetNode().SetActive(false);
    Disable();
    if (booster && booster->Timer) _timer->SetTimer(booster->Timer);
}

void BoosterAppbarButton::Disable() {
    if (_timer) _timer->RemoveTimer();
}

void BoosterAppbarButtonController::WhenEnabled() {
    _button->Enable(_boosterController->Booster().get());
}

void BoosterAppbarButtonController::WhenDisabled() {
    if (_button) _button->Disable();
}

}  // namespace game
