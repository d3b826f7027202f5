/*
 * Prepares an image for partial filling, then tweens its fill amount with a sound and optional
 * haptic ticks.
 */
#include "ui/kit/animations/ImageFillAnimation.h"

#include "core/audio/IAudioManager.h"
#include "engine/audio/Taptic.h"
#include "engine/tween/Motions.h"

namespace ui {
namespace {

using namespace engine;

constexpr double TimeBetweenTicks = 0.1;

}  // namespace

void ImageFillAnimation::Init() {
    auto& image = *GetNode().Find<Image>();
    image.SetType(ImageType::Filled);
    image.SetFillMethod(_fillMethod);
    image.SetFillOrigin(_fillOrigin);
    image.SetFillAmount(_startFinishFillAmount.x);
}

Task<> ImageFillAnimation::Play() {
    _audioManager->PlaySound(_soundType);
    Tween fill = FillTo(*GetNode().Find<Image>(), _startFinishFillAmount.y, _duration).SetEase(_ease);
    if (_haptic) {
        // `last` lives in the callback between updates; starting at -1 lets the first update tick
        // at once.
        fill.OnUpdate(this, [last = -1.0](double now) mutable {
            // Updates at 0, 0.06 and 0.12 tick at 0 and 0.12 only.
            if (now - last < TimeBetweenTicks) return;
            last = now;
            Taptic::Light();
        });
    }
    co_await fill;
}

}  // namespace ui
