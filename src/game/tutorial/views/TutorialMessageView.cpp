/*
 * Fades the message's canvas group, stopping its earlier tweens first so that an old fade does not
 * pull against the new one.
 */
#include "game/tutorial/views/TutorialMessageView.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"

namespace game {

using namespace engine;

namespace {

constexpr double MessageFadeDuration = 0.25;

}  // namespace

ValueTween<float> TutorialMessageView::FadeIn() {
    KillTweens(&GetCanvasGroup());
    return FadeTo(GetCanvasGroup(), 1, MessageFadeDuration).From(0);
}

ValueTween<float> TutorialMessageView::FadeOut() {
    KillTweens(&GetCanvasGroup());
    // The time shrinks with the alpha left: from 0.4 the fade lasts 0.4 * 0.25 = 0.1, not the full
    // 0.25.
    return FadeTo(GetCanvasGroup(), 0, GetCanvasGroup().Alpha() * MessageFadeDuration);
}

void TutorialMessageView::Hide() {
    FadeOut().OnComplete(this, [this] { GetNode().Destroy(); });
}

}  // namespace game
