/*
 * Runs endless tweens from the moment a component is enabled until it is disabled. Each is tied to
 * `this`, by which KillTweens finds it again.
 */
#include "ui/kit/animations/AutoAnimations.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"

namespace ui {
namespace {

using namespace engine;

constexpr float Circle = 360;

}  // namespace

void RotationAutoAnimation::WhenEnabled() {
    GetNode().SetLocalRotation(0);
    RotateBy(GetNode(), _isRight ? -Circle : Circle, _duration)
        .SetEase(Ease::Linear)
        .SetEndless()
        .SetTarget(this);
}

void RotationAutoAnimation::WhenDisabled() {
    KillTweens(this);
}

void ShineAnimation::WhenEnabled() {
    CanvasGroup& group = GetCanvasGroup();
    // The sequence also ends at Min, so no round starts with a jump.
    group.SetAlpha(Min());
    Sequence(this)
        .Append(FadeTo(group, Max(), _duration).SetEase(_showEase))
        .Append(FadeTo(group, Min(), _duration).SetEase(_hideEase))
        .SetEndless();
}

void ShineAnimation::WhenDisabled() {
    KillTweens(this);
}

}  // namespace ui
