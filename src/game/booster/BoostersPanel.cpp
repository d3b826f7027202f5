/*
 * Slides the booster panel in and out, filling it with the current booster while it is out of
 * sight.
 */
#include "game/booster/BoostersPanel.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"
#include "game/booster/BoosterView.h"
#include "game/booster/IBoosterController.h"

namespace game {
namespace {

constexpr double ShowDuration = 0.3;
constexpr double HideDuration = 0.3;

}  // namespace

void BoostersPanel::Show() {
    AnimatePanel(false, 0);
    // The local pointer keeps the booster alive while the timer reads it.
    const auto booster = _boosterController->Booster();
    _boosterView->SetActive(booster != nullptr);
    _timer->SetTimer(booster.get());
    AnimatePanel(true, ShowDuration);
}

void BoostersPanel::OnWillHide() {
    AnimatePanel(false, HideDuration);
}

void BoostersPanel::AnimatePanel(bool isVisible, double duration) {
    engine::KillTweens(_panel.Get());
    // A panel 120 high rests at 0 and hides at 120.
    engine::MoveYTo(*_panel, isVisible ? 0 : _panel->Size().y, duration);
}

}  // namespace game
