/*
 * Declares a fade step that is set up by a template. Init puts the canvas group at one end of the
 * alpha range, and Play moves it to the other, so Init has to come first for the full fade to be
 * seen. One flag swaps the two ends.
 */
#pragma once

#include "core/audio/SoundType.h"
#include "engine/tween/Ease.h"
#include "ui/kit/animations/BaseAnimation.h"

namespace core {
class IAudioManager;
}

namespace ui {

// Fades its node in, or out when it is reversed.
class ChangeAlphaCanvasGroupAnimation final : public BaseAnimation {
public:
    static void Fields(auto& f) {
        BaseAnimation::Fields(f);
        f("_startFinishAlpha", &ChangeAlphaCanvasGroupAnimation::_startFinishAlpha);
        f("_isReverse", &ChangeAlphaCanvasGroupAnimation::_isReverse);
        f("_controlInteractable", &ChangeAlphaCanvasGroupAnimation::_controlInteractable);
        f("_controlBlocksRaycasts", &ChangeAlphaCanvasGroupAnimation::_controlBlocksRaycasts);
        f("_duration", &ChangeAlphaCanvasGroupAnimation::_duration);
        f("_ease", &ChangeAlphaCanvasGroupAnimation::_ease);
        f("_soundType", &ChangeAlphaCanvasGroupAnimation::_soundType);
        f.Inject(&ChangeAlphaCanvasGroupAnimation::_audioManager);
    }

    void Init() override;
    engine::Task<> Play() override;

private:
    // If the animation controls it, the group takes input only while it is faded in.
    void SetUsable(bool isUsable);

    // x is the alpha when faded out and y when faded in, if the values rise; `_isReverse` swaps
    // their roles.
    engine::Vector2 _startFinishAlpha{0, 1};
    bool _isReverse = false;
    // While this and the next flag are false, the group's own input settings stay untouched.
    bool _controlInteractable = false;
    bool _controlBlocksRaycasts = false;
    float _duration = 0;
    engine::Ease _ease = engine::Ease::OutQuad;
    core::SoundType _soundType = core::SoundType::Ignore;
    // Injected rather than read from the template; Play uses it without a check.
    core::IAudioManager* _audioManager = nullptr;
};

}  // namespace ui
