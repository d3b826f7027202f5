/*
 * Slides the panel between its resting place at y 0 and a place one panel height away, where it is
 * hidden.
 */
#include "meta/booster/BoostersPanel.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"

namespace meta {
namespace {

constexpr double ShowDuration = 0.3;
constexpr double HideDuration = 0.3;

}  // namespace

void BoostersPanel::Show() {
    AnimatePanel(false, 0);
    AnimatePanel(true, ShowDuration);
}

void BoostersPanel::OnWillHide() {
    AnimatePanel(false, HideDuration);
}

void BoostersPanel::AnimatePanel(bool isVisible, double duration) {
    // A move still under way would compete with the new one for the same position.
    engine::KillTweens(_panel.Get());
    engine::MoveYTo(*_panel, isVisible ? 0 : _panel->Size().y, duration);
}

}  // namespace meta
