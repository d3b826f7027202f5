/*
 * Fades a canvas group in or out, while touches are switched at once, before the fade ends.
 */
#include "game/level/HidingElement.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"

namespace game {

using namespace engine;

void HidingElement::SetActive(bool isActive, double duration) {
    // A fade still running would go on overwriting the new alpha.
    KillTweens(_canvasGroup.Get());
    _canvasGroup->SetBlocksHits(isActive);
    _canvasGroup->SetInteractable(isActive);
    const float alpha = isActive ? 1.0F : 0.0F;
    if (duration > 0) {
        FadeTo(*_canvasGroup, alpha, duration);
    } else {
        _canvasGroup->SetAlpha(alpha);
    }
}

}  // namespace game
