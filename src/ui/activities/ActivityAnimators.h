#pragma once

#include "engine/base/Geometry.h"
#include "engine/scene/Node.h"
#include "engine/tween/Ease.h"
#include "engine/ui/CanvasGroup.h"
#include "ui/activities/managers/ActivityView.h"

namespace engine {
class Tween;
}

namespace ui {

// Shows and hides a view at once, without an animation.
class EmptyActivityAnimator final : public ActivityAnimator {
public:
    void SetState(bool) override {}
    engine::Task<> AnimateIn() override { co_return; }
    engine::Task<> AnimateOut() override { co_return; }
};

// The view becomes visible, and a part of it may grow into its size meanwhile.
class FadeActivityAnimator final : public ActivityAnimator {
public:
    static void Fields(auto& f) {
        ActivityAnimator::Fields(f);
        f("_canvasGroup", &FadeActivityAnimator::_canvasGroup);
        f("_showDuration", &FadeActivityAnimator::_showDuration);
        f("_hideDuration", &FadeActivityAnimator::_hideDuration);
        f("_growing", &FadeActivityAnimator::_growing);
    }

    void SetState(bool isVisible) override;
    engine::Task<> AnimateIn() override;
    engine::Task<> AnimateOut() override;

private:
    engine::Task<> Animate(float from, float to, float duration);
    void Grow(float scale, float duration, engine::Ease ease);

    engine::Ref<engine::CanvasGroup> _canvasGroup;
    float _showDuration = 0.3f;
    float _hideDuration = 0.3f;
    engine::Ref<engine::Node> _growing;
};

// The view comes from one side and goes to another, and may fade on the way.
class SlideActivityAnimator final : public ActivityAnimator {
public:
    struct AnimationConfig {
        float _duration = 0.3f;
        engine::Ease _ease = engine::Ease::OutQuad;
        engine::Vector2 _slideDirection;  // only the signs count
        bool _animateAlpha = true;
        float _endAlpha = 0;

        static void Fields(auto& f) {
            f("_duration", &AnimationConfig::_duration);
            f("_ease", &AnimationConfig::_ease);
            f("_slideDirection", &AnimationConfig::_slideDirection);
            f("_animateAlpha", &AnimationConfig::_animateAlpha);
            f("_endAlpha", &AnimationConfig::_endAlpha);
        }
    };

    static void Fields(auto& f) {
        ActivityAnimator::Fields(f);
        f("_rectTransform", &SlideActivityAnimator::_rectTransform);
        f("_sizeSource", &SlideActivityAnimator::_sizeSource);
        f("_canvasGroup", &SlideActivityAnimator::_canvasGroup);
        f("_showConfig", &SlideActivityAnimator::_showConfig);
        f("_hideConfig", &SlideActivityAnimator::_hideConfig);
    }

    void SetState(bool isVisible) override;
    engine::Task<> AnimateIn() override;
    engine::Task<> AnimateOut() override;

private:
    // Returns the position that lies one length of the source, or of the screen, away in the slide's
    // direction.
    engine::Vector2 GetEndPosition(const AnimationConfig& config, float multiplier) const;
    engine::Tween RunAnimation(const AnimationConfig& config, engine::Vector2 end);

    engine::Ref<engine::Node> _rectTransform;
    engine::Ref<engine::Node> _sizeSource;
    engine::Ref<engine::CanvasGroup> _canvasGroup;
    AnimationConfig _showConfig{._slideDirection = {0, 1}, ._endAlpha = 1};
    AnimationConfig _hideConfig{._slideDirection = {0, -1}, ._endAlpha = 0};
};

}  // namespace ui
