/*
 * Shows and hides the finishing button, through the animator where one is set and otherwise by
 * switching the node at once. The animator's slides aim either at the resting place, learned on
 * the first Show, or at a point one button width to its right.
 */
#include "game/tools/autofinish/AutoFinishButton.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"

namespace game {

using namespace engine;

void AutoFinishButton::Enable() {
    IsActive = true;
    _animator ? _animator->Show() : GetNode().SetActive(true);
}

void AutoFinishButton::Disable() {
    IsActive = false;
    _animator ? _animator->Hide() : GetNode().SetActive(false);
}

// Returns the position just beyond the button's own right edge.
float AutoFinishButtonAnimator::HiddenPosition() const {
    // Needs _defaultX, which the first Show sets; Hide gets here only after a Show. With -20 and a
    // width of 100 the result is 80.
    return *_defaultX + GetNode().Size().x;
}

void AutoFinishButtonAnimator::Show() {
    if (std::exchange(_isVisible, true)) return;
    Node& button = GetNode();
    const bool hasFirst = _firstParent && _firstParent->IsActiveInHierarchy();
    button.SetParent(hasFirst ? _firstParent.Get() : _secondParent.Get());
    if (!_defaultX) {
        _defaultX = button.AnchoredPosition().x;
        button.SetAnchoredPosition({HiddenPosition(), button.AnchoredPosition().y});
    }
    button.SetActive(true);
    Slide(*_defaultX, 1);
}

void AutoFinishButtonAnimator::Hide() {
    if (!std::exchange(_isVisible, false)) return;
    Slide(HiddenPosition(), 0).OnComplete(this, [this] { GetNode().SetActive(false); });
}

Tween AutoFinishButtonAnimator::Slide(float x, float alpha) {
    // A Show that interrupts a Hide must stop the old slide, or its completion would switch the
    // button off again.
    KillTweens(&GetNode());
    KillTweens(_canvasGroup.Get());
    FadeTo(*_canvasGroup, alpha, _duration);
    return MoveXTo(GetNode(), x, _duration);
}

}  // namespace game
