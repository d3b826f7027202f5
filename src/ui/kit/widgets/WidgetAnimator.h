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

    // What moves.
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
    // Whose place says on which side it leaves, if that is not its own.
    engine::Ref<engine::Node> _parentContainer;
    // May be none. In a wide window the way of the panel ends before the edge of the screen.
    engine::Ref<engine::CanvasGroup> _fading;
    engine::Ref<core::TimerView> _timerView;  // may be none
    bool _isVisible = true;  // in the template it stands where it is shown, not where it hides
    engine::Vector2 _visiblePosition;
    engine::Vector2 _invisiblePosition;
};

}  // namespace ui
