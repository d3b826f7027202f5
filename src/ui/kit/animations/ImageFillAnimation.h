/*
 * Declares an animation step that fills an image from a start amount to a finish amount. Init
 * switches the image to filled mode and sets the start, and Play only moves on to the finish, so
 * Init belongs before it.
 */
#pragma once

#include "core/audio/SoundType.h"
#include "engine/tween/Ease.h"
#include "engine/ui/Image.h"
#include "ui/kit/animations/BaseAnimation.h"

namespace core {
class IAudioManager;
}

namespace ui {

// Fills the image of its node, with light haptic ticks if wanted.
class ImageFillAnimation final : public BaseAnimation {
public:
    static void Fields(auto& f) {
        BaseAnimation::Fields(f);
        f("_fillMethod", &ImageFillAnimation::_fillMethod);
        f("_fillOrigin", &ImageFillAnimation::_fillOrigin);
        f("_startFinishFillAmount", &ImageFillAnimation::_startFinishFillAmount);
        f("_duration", &ImageFillAnimation::_duration);
        f("_ease", &ImageFillAnimation::_ease);
        f("_soundType", &ImageFillAnimation::_soundType);
        f("_haptic", &ImageFillAnimation::_haptic);
        f.Inject(&ImageFillAnimation::_audioManager);
    }

    void Init() override;
    engine::Task<> Play() override;

private:
    // Init writes this and the origin to the image, replacing whatever was set there.
    engine::FillMethod _fillMethod = engine::FillMethod::Horizontal;
    int _fillOrigin = 0;
    // x is the amount set by Init, y the one that Play ends at.
    engine::Vector2 _startFinishFillAmount{0, 1};
    float _duration = 0;
    engine::Ease _ease = engine::Ease::OutQuad;
    core::SoundType _soundType = core::SoundType::Ignore;
    bool _haptic = false;
    // Injected, not read from the template; Play needs it even when there is no haptic.
    core::IAudioManager* _audioManager = nullptr;
};

}  // namespace ui
