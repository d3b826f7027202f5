#pragma once

#include "engine/ui/CanvasGroup.h"
#include "ui/toasts/ToastPlayer.h"
#include "ui/toasts/ToastSkipPolicies.h"

namespace ui {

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
