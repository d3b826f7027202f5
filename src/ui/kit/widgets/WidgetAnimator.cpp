/*
 * Works out a shown and a hidden position once, then moves the content between them, with an
 * optional fade alongside. All tweens have this component as target, so each new show or hide
 * first stops the one before; a hide stopped that way does not go on to switch the panel off.
 */
#include "ui/kit/widgets/WidgetAnimator.h"

#include <cmath>
#include <utility>

#include "core/time/TimerView.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"

namespace ui {

using namespace engine;

namespace {

constexpr double Duration = 0.4;

}  // namespace

void WidgetAnimator::WhenCreated() {
    _visiblePosition = Content().AnchoredPosition();
    const float x = _parentContainer ? _parentContainer->AnchoredPosition().x : _visiblePosition.x;
    const float way = std::abs(x) + Content().Size().x;
    // The panel leaves past the side it is near: x 30 and width 200 hide it at -230, x -30 at 230.
    _invisiblePosition = {x > 0 ? -way : way, _visiblePosition.y};
    if (!_isVisible) std::swap(_visiblePosition, _invisiblePosition);
}

void WidgetAnimator::Fade(float from, float to) {
    if (!_fading) return;
    _fading->SetAlpha(from);
    if (from != to) FadeTo(*_fading, to, Duration).SetTarget(this);
}

Task<> WidgetAnimator::ShowAsync() {
    GetNode().SetActive(true);
    KillTweens(this);
    Content().SetAnchoredPosition(_invisiblePosition);
    Fade(0, 1);
    co_await MoveTo(Content(), _visiblePosition, Duration).SetTarget(this);
}

void WidgetAnimator::ShowWithoutAnimation() {
    GetNode().SetActive(true);
    KillTweens(this);
    Content().SetAnchoredPosition(_visiblePosition);
    Fade(1, 1);
}

Task<> WidgetAnimator::HideAsync() {
    KillTweens(this);
    // Starting from the present alpha avoids a jump when a show is cut short.
    if (_fading) Fade(_fading->Alpha(), 0);
    co_await MoveTo(Content(), _invisiblePosition, Duration).SetTarget(this).OnComplete(this, [this] {
        DisableWidget();
    });
}

void WidgetAnimator::HideWithoutAnimation() {
    KillTweens(this);
    Content().SetAnchoredPosition(_invisiblePosition);
    DisableWidget();
}

void WidgetAnimator::DisableWidget() {
    GetNode().SetActive(false);
    if (_timerView) _timerView->RemoveTimer();
}

}  // namespace ui
