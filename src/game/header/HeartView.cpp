/*
 * Draws one heart of the lives row. SetType picks the colouring, and SetState shows the heart full
 * or lost, either at once or through Animate. Whether the foreground node is active serves as the
 * record of the state shown last.
 */
#include "game/header/HeartView.h"

#include "engine/scene/Node.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "ui/themes/ThemeComponents.h"
#include "ui/themes/UIGradient.h"

namespace game {

using namespace engine;

void HeartView::SetType(ResourceType type) {
    const bool isPerk = type == ResourceType::Perk;
    _perkMark->SetActive(isPerk);
    _gradient->SetEnabled(isPerk);
    _colorTheme->SetEnabled(!isPerk);
    if (isPerk) {
        _foreground->SetColor(Color());
    } else {
        _colorTheme->UpdatePlace(type == ResourceType::Bonus ? _bonusTheme : _defaultTheme);
    }
}

void HeartView::SetState(bool isFull, bool animate) {
    // A running tween would go on moving and fading the heart after the new state is set.
    KillTweens(this);
    Node& foreground = _foreground->GetNode();
    foreground.SetAnchoredPosition({});
    // Without a change there is nothing to animate, so a heart that has already gone does not fall
    // again.
    if (animate && foreground.IsActiveInItself() != isFull) return Animate(isFull);
    foreground.SetActive(isFull);
    _canvasGroup->SetAlpha(isFull ? 1.0F : 0.0F);
}

void HeartView::Animate(bool isFull) {
    constexpr double Duration = 0.3;
    Node& foreground = _foreground->GetNode();
    Sequence sequence(this);
    sequence.Append(FadeTo(*_canvasGroup, isFull ? 1.0F : 0.0F, Duration));
    if (isFull) return foreground.SetActive(true);
    // The node stays active while it falls by its own height and is switched off only at the end.
    sequence.Join(MoveYTo(foreground, -foreground.Size().y, Duration))
        .SetEase(Ease::OutQuad)
        .OnComplete(this, [node = &foreground] { node->SetActive(false); });
}

}  // namespace game
