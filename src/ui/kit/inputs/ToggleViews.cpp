/*
 * Draws the state of a toggle, either by the alpha of a check mark or by the position of a knob
 * and the theme places of two graphics. Each update first stops the running tween, then moves to
 * the new state over time or at once.
 */
#include "ui/kit/inputs/ToggleViews.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"

namespace ui {

using namespace engine;

void CheckboxView::UpdateState(bool isEnabled, bool animate) {
    // A fade still running from an earlier tap would otherwise work against the new alpha.
    KillTweens(_checkMark.Get());
    const float alpha = isEnabled ? 1 : 0;
    if (animate) {
        FadeTo(*_checkMark, alpha, 0.2);
    } else {
        _checkMark->SetAlpha(alpha);
    }
}

const ThemePlace& ToggleConfig::GetPlacement(bool isBackground, bool isEnable) const {
    if (isBackground) return isEnable ? _enablePlacementThemeBackground : _disablePlacementThemeBackground;
    return isEnable ? _enablePlacementThemeForeground : _disablePlacementThemeForeground;
}

void ToggleView::UpdateState(bool isEnabled, bool animate) {
    Node& knob = *_pointRectTransform;
    KillTweens(&knob);
    // A zero vector means no override; with (-20, 20) the knob rests at -20 when off and 20 when
    // on.
    const bool isOverridden = _pointBoundsOverride != Vector2();
    const auto [off, on] = isOverridden ? _pointBoundsOverride : _toggleConfig->DisableEnableXPosition();
    const float x = isEnabled ? on : off;
    if (animate) {
        MoveXTo(knob, x, 0.3).SetEase(Ease::InOutQuad);
    } else {
        knob.SetAnchoredPosition({x, knob.AnchoredPosition().y});
    }
    _background->UpdatePlace(_toggleConfig->GetPlacement(true, isEnabled));
    _foreground->UpdatePlace(_toggleConfig->GetPlacement(false, isEnabled));
}

}  // namespace ui
