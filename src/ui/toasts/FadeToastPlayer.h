#pragma once

#include "engine/ui/CanvasGroup.h"
#include "ui/toasts/ToastView.h"

namespace engine {
class Input;
}

namespace ui {

class IInputBlock;

// Says when the player has had enough of a toast.
class ToastSkipPolicy : public engine::Component {
public:
    virtual bool ShouldSkip() = 0;
};

// At the next touch, wherever it is.
class ClickToastSkipPolicy final : public ToastSkipPolicy {
public:
    static void Fields(auto& f) {
        ToastSkipPolicy::Fields(f);
        f.Inject(&ClickToastSkipPolicy::Construct);
    }
    void Construct(const engine::Input& input, IInputBlock& inputBlock) {
        _input = &input;
        _inputBlock = &inputBlock;
    }

    bool ShouldSkip() override;

private:
    const engine::Input* _input = nullptr;
    IInputBlock* _inputBlock = nullptr;
};

// Lets a toast appear where it is and vanish again. With a negative duration it stays until it is hidden.
class FadeToastPlayer final : public ToastPlayer {
public:
    static void Fields(auto& f) {
        ToastPlayer::Fields(f);
        f("_animationDuration", &FadeToastPlayer::_animationDuration);
        f("_canvasGroup", &FadeToastPlayer::_canvasGroup);
        f("_skipPolicy", &FadeToastPlayer::_skipPolicy);
    }

    void Hide() override;

protected:
    void Begin(float duration) override;

private:
    void Update() override;

    float _animationDuration = 0.2f;
    engine::Ref<engine::CanvasGroup> _canvasGroup;
    engine::Ref<ToastSkipPolicy> _skipPolicy;
    bool _canBeSkipped = false;
};

}  // namespace ui
