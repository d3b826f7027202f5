/*
 * Grows and shrinks the bubble by one number, `_grown`, from which `ShowGrown` derives alpha,
 * scale and position together.
 */
#include "features/events/rewards/PrizeBubble.h"

#include "engine/async/Waits.h"
#include "engine/scene/Node.h"
#include "engine/tween/Tween.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"

namespace events {

engine::Task<> PrizeBubble::AnimateShow() {
    ShowGrown(0);
    co_await engine::NextFrame();
    co_await engine::Animate(this, 0.0F, 1.0F, _duration, [this](float share) { ShowGrown(share); });
}

engine::Task<> PrizeBubble::AnimateHide() {
    // Stops a running show, which would otherwise keep setting the same values. Hiding then starts
    // from the size reached so far.
    engine::KillTweens(this);
    co_await engine::Animate(this, _grown, 0.0F, _duration, [this](float share) { ShowGrown(share); });
}

void PrizeBubble::MoveTo(engine::Vector2 position) {
    _place = position;
    ShowGrown(_grown);
}

void PrizeBubble::ShowGrown(float share) {
    _grown = share;
    GetCanvasGroup().SetAlpha(share);
    GetNode().SetLocalScale(share);
    // At share 0.25 the bubble is still shifted by three quarters of the way to its triangle; at 1
    // it stands at `_place`.
    GetNode().SetAnchoredPosition(_place + Triangle().AnchoredPosition() * (1 - share));
}

}  // namespace events
