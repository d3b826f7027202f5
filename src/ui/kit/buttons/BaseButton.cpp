/*
 * Turns pointer events into a press animation and a tap. Down and up both go through the virtual
 * `AnimatePressed`, which sinks the container and tints the graphics. A click is checked anew and
 * does not depend on that animation.
 */
#include "ui/kit/buttons/BaseButton.h"

#include "core/audio/IAudioManager.h"
#include "engine/tween/Tween.h"
#include "engine/tween/Tweens.h"

namespace ui {
namespace {

using namespace engine;

constexpr float PressedDepth = 3;

}  // namespace

void BaseButton::OnPointerDown(const PointerData&) {
    if (IsActive && ValidateClick()) AnimatePressed(true, PressDuration);
}

// A release does not ask `ValidateClick`, so a button that starts to refuse while it is held still
// comes up.
void BaseButton::OnPointerUp(const PointerData&) {
    if (IsActive) AnimatePressed(false, ReleaseDuration);
}

void BaseButton::OnPointerClick(const PointerData&) {
    if (!IsActive || !ValidateClick()) return;
    OnClickEvent.RaiseAll();
    OnClick();
    PlaySound();
}

void BaseButton::PlaySound() {
    const core::SoundType type = SoundType();
    if (type == core::SoundType::Ignore) return;
    _audioManager->PlaySound({.SoundType = type, .IsReturnInPause = true});
}

void BaseButton::AnimatePressed(bool isPressed, double duration) {
    // A press and a release both drive `_depth`, so the running one has to end first. The new one
    // goes on from the depth reached.
    KillTweens(this);
    Sink(isPressed, duration);
    Tint(isPressed, duration);
}

void BaseButton::Sink(bool isPressed, double duration) {
    const float depth = isPressed ? PressedDepth : 0;
    if (duration == 0) return SinkTo(depth);
    if (!_container) return;
    Animate(this, _depth, depth, duration, [this](float now) {
        SinkTo(now);
    }).SetEase(isPressed ? Ease::OutQuad : Ease::OutBack);
}

// The container is moved by the difference to the last depth, since it may have been placed anew.
void BaseButton::SinkTo(float depth) {
    // For example, from depth 1 to depth 3 the container moves down by 2.
    const float way = depth - std::exchange(_depth, depth);
    if (_container && way != 0) {
        _container->SetAnchoredPosition(_container->AnchoredPosition() - Vector2{0, way});
    }
}

void BaseButton::Tint(bool isPressed, double duration) {
    const Color color = isPressed ? PressedColor() : Color();
    for (const Ref<Graphic>& graphic : _graphics) {
        if (graphic) graphic->FadeTint(color, duration);
    }
}

}  // namespace ui
