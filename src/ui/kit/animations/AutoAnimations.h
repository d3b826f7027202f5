#pragma once

#include "engine/tween/Ease.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace ui {

// Turns its node round and round for as long as it is there.
class RotationAutoAnimation final : public BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_duration", &RotationAutoAnimation::_duration);
        f("_isRight", &RotationAutoAnimation::_isRight);
    }

private:
    void WhenEnabled() override;
    void WhenDisabled() override;

    float _duration = 1;
    bool _isRight = false;
};

// Lets its node shine up and fade again for as long as it is there.
class ShineAnimation final : public BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_minMaxFade", &ShineAnimation::_minMaxFade);
        f("_duration", &ShineAnimation::_duration);
        f("_showEase", &ShineAnimation::_showEase);
        f("_hideEase", &ShineAnimation::_hideEase);
    }

    float Min() const { return _minMaxFade.x; }
    float Max() const { return _minMaxFade.y; }

private:
    void WhenEnabled() override;
    void WhenDisabled() override;

    engine::Vector2 _minMaxFade{0, 1};
    float _duration = 1;
    engine::Ease _showEase = engine::Ease::OutQuad;
    engine::Ease _hideEase = engine::Ease::OutQuad;
};

}  // namespace ui
