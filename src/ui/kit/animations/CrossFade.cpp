/*
 * Sends two canvas groups to opposite alphas, either by tween or at once.
 */
#include "ui/kit/animations/CrossFade.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"

namespace ui {

using namespace engine;

void CrossFade(CanvasGroup& first, CanvasGroup& second, bool toFirst, bool animate) {
    constexpr double Duration = 0.3;
    for (CanvasGroup* group : {&first, &second}) {
        // With `toFirst` false, the second group gives false == false, so it is the one shown.
        const bool isShown = (group == &first) == toFirst;
        // A fade left from an earlier call would otherwise keep changing the alpha.
        KillTweens(group);
        if (animate) {
            FadeTo(*group, isShown ? 1 : 0, Duration).SetEase(isShown ? Ease::OutQuad : Ease::InQuad);
        } else {
            group->SetAlpha(isShown ? 1 : 0);
        }
    }
}

}  // namespace ui
