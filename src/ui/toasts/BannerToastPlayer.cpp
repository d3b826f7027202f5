/*
 * Moves a toast in, holds it and moves it out, unless a drag cuts in. Begin leads through
 * PlaceAndShow to Animate, whose end calls HideAnimation, whose end calls Finish; Hide and Skip go
 * to HideAnimation early. Both animations and the start of a drag kill the running tweens first,
 * so that they do not compete for the content's position.
 */
#include "ui/toasts/BannerToastPlayer.h"

#include <algorithm>

#include "engine/render/Screen.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/Ui.h"
#include "ui/kit/SafeArea.h"
#include "ui/toasts/ToastEvent.h"

namespace ui {
namespace {

using namespace engine;

// How much of its height a flick must cover.
constexpr float SkipThresholdPercentage = 0.3f;

}  // namespace

void BannerToastPlayer::Begin(float duration) {
    _duration = duration;
    _draggable = true;
    Start(PlaceAndShow());
}

Task<> BannerToastPlayer::PlaceAndShow() {
    // The toast waits out of sight, since its height is known only after the layout.
    _content->SetAnchoredPosition({0, 10000});
    co_await NextFrame({.point = FramePoint::LateUpdate});
    // A height of 200 and a top offset of 40 give 280.
    _endPosition = _content->Size().y + 2 * _safeArea->GetOffSetBottomTop().top;
    _content->SetAnchoredPosition({0, _endPosition});
    // Hide may have been called during the wait, in which case it left the ending to this branch.
    if (_animationCancelled) {
        Finish();
        co_return;
    }
    _animationStarted = true;
    Animate();
}

void BannerToastPlayer::Animate() {
    KillTweens(this);
    Sequence(this)
        .Append(MoveYTo(*_content, 0, _animationDuration).SetEase(Ease::OutBack))
        .AppendInterval(_duration)
        .OnComplete(this, [this] { HideAnimation(); });
}

void BannerToastPlayer::HideAnimation() {
    KillTweens(this);
    Sequence(this)
        .Append(MoveYTo(*_content, _endPosition, _animationDuration).SetEase(Ease::InQuad))
        .OnComplete(this, [this] { Finish(); });
}

void BannerToastPlayer::Hide() {
    _animationCancelled = true;
    _draggable = false;
    // Before the start _endPosition is not measured yet, so only the flag is left for PlaceAndShow
    // to see.
    if (_animationStarted) HideAnimation();
}

void BannerToastPlayer::OnBeginDrag(const PointerData&) {
    if (!_draggable) return;
    _draggedDistance = 0;
    KillTweens(this);
}

void BannerToastPlayer::OnDrag(const PointerData& pointer) {
    if (!_draggable) return;
    // With a scale of 2, a movement of 30 on the screen is 15 on the canvas.
    const float movement = pointer.delta.y / Ui::Current().GetScreen().CanvasScale();
    // Adds the movement as it was before the clamp, and pulling down takes away from it.
    _draggedDistance += movement;
    const float y = std::clamp(_content->AnchoredPosition().y + movement, 0.0f, _endPosition);
    _content->SetAnchoredPosition({0, y});
}

void BannerToastPlayer::OnEndDrag(const PointerData&) {
    if (!_draggable) return;
    // At a height of 100, a drag of 30 is enough. After a shorter one the toast slides back and is
    // held for the whole _duration again.
    if (_draggedDistance >= _content->Size().y * SkipThresholdPercentage) {
        Skip();
    } else {
        Animate();
    }
}

void BannerToastPlayer::Skip() {
    _draggable = false;
    _analytics->GetEvent<ToastEvent>().Skip();
    HideAnimation();
}

}  // namespace ui
