/*
 * Shows whether a booster runs and how long it lasts. BoosterView swaps icon, text place and
 * particles, while BoosterTimer picks one of three looks and feeds the countdown. Both let go of
 * the old timer before they take a new one.
 */
#include "game/booster/BoosterView.h"

#include "core/time/TimerView.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/scene/EnterClass.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "game/booster/Booster.h"
#include "game/booster/BoosterAppbarButton.h"
#include "game/booster/BoostersPanel.h"
#include "game/booster/IBoosterController.h"
#include "ui/themes/ThemeComponents.h"

namespace game {

void BoosterView::SetActive(bool isActive) {
    const Appearance& appearance = isActive ? _activeAppearance : _inactiveAppearance;
    _icon->SetSprite(appearance.Sprite);
    _text->UpdatePlace(appearance.TextPlace);
    if (!_idleParticles) return;
    if (isActive) {
        _idleParticles->Play();
    } else {
        _idleParticles->Stop();
    }
}

void BoosterView::SetTimer(std::shared_ptr<core::ITimer> timer) {
    if (!_timer) return;
    _timer->GetNode().SetActive(timer != nullptr);
    _timer->RemoveTimer();
    if (timer) _timer->SetTimer(std::move(timer));
}

void BoosterTimer::SetTimer(const Booster* booster) {
    // The three cases exclude each other: a booster with a timer shows the active look, no booster
    // the inactive one, and a booster without a timer the permanent one.
    const bool counts = booster && booster->Timer;
    if (_activeView) _activeView->SetActive(counts);
    if (_inactiveView) _inactiveView->SetActive(!booster);
    if (_permanentView) _permanentView->SetActive(booster && !counts);
    _timer->RemoveTimer();
    if (counts) _timer->SetTimer(booster->Timer);
}

// A view class used in a template has to be entered here too.
void EnterBoosterViewClasses() {
    engine::EnterClass<core::TimerView>();
    engine::EnterClass<BoosterAppbarButton>();
    engine::EnterClass<BoosterAppbarButtonController>();
    engine::EnterClass<BoosterTimer>();
    engine::EnterClass<BoosterView>();
    engine::EnterClass<BoostersPanel>();
}

}  // namespace game
