#pragma once

#include "engine/async/Task.h"
#include "engine/ui/CanvasGroup.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace core {
class TimerView;
}

namespace ui {

// Slides a small panel in from the side of the screen and out again.
class WidgetAnimator final : public BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_content", &WidgetAnimator::_content);
        f("_parentContainer", &WidgetAnimator::_parentContainer);
        f("_fading", &WidgetAnimator::_fading);
        f("_timerView", &WidgetAnimator::_timerView);
        f("_isVisible", &WidgetAnimator::_isVisible);
    }

    // Returns the node that slides.
    engine::Node& Content() const { return _content ? *_content : GetNode(); }

    engine::Task<> ShowAsync();
    void ShowWithoutAnimation();
    engine::Task<> HideAsync();
    void HideWithoutAnimation();
    // Switches the panel off where it stands, and stops its countdown.
    void DisableWidget();

private:
    void WhenCreated() override;
    void Fade(float from, float to);

    engine::Ref<engine::Node> _content;
    // If set, this node's position decides to which side the panel leaves, instead of the panel's own.
    engine::Ref<engine::Node> _parentContainer;
    // This optional group fades the panel, since in a wide window its slide ends before the edge of the
    // screen.
    engine::Ref<engine::CanvasGroup> _fading;
    engine::Ref<core::TimerView> _timerView;  // may be null
    bool _isVisible = true;  // in the template it stands where it is shown, not where it hides
    engine::Vector2 _visiblePosition;
    engine::Vector2 _invisiblePosition;
};

}  // namespace ui
