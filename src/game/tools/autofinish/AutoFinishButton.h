#pragma once

#include <optional>

#include "engine/tween/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "ui/kit/buttons/BaseButton.h"

namespace game {

// Slides in from the right and out again. It fades meanwhile: in a wide window no edge hides it.
class AutoFinishButtonAnimator final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_firstParent", &AutoFinishButtonAnimator::_firstParent);
        f("_secondParent", &AutoFinishButtonAnimator::_secondParent);
        f("_canvasGroup", &AutoFinishButtonAnimator::_canvasGroup);
        f("_duration", &AutoFinishButtonAnimator::_duration);
    }

    void Show();
    void Hide();

private:
    float HiddenPosition() const;
    engine::Tween Slide(float x, float alpha);

    // The button is placed in the first of these parents that is active.
    engine::Ref<engine::Node> _firstParent;
    engine::Ref<engine::Node> _secondParent;
    engine::Ref<engine::CanvasGroup> _canvasGroup;
    double _duration = 0;
    std::optional<float> _defaultX;  // known from the first time on
    bool _isVisible = false;
};

// Offers to fill the last cells.
class AutoFinishButton final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_animator", &AutoFinishButton::_animator);
    }

    engine::Event<> Clicked;
    void OnClick() override { Clicked.Raise(); }

    void Enable();
    void Disable();

private:
    engine::Ref<AutoFinishButtonAnimator> _animator;  // may be null
};

}  // namespace game
