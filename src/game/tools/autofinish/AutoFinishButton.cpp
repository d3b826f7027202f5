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

// Just off its own right edge.
float AutoFinishButtonAnimator::HiddenPosition() const {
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
    KillTweens(&button);
    MoveXTo(button, *_defaultX, _duration);
}

void AutoFinishButtonAnimator::Hide() {
    if (!std::exchange(_isVisible, false)) return;
    KillTweens(&GetNode());
    MoveXTo(GetNode(), HiddenPosition(), _duration).OnComplete(this, [this] { GetNode().SetActive(false); });
}

}  // namespace game
