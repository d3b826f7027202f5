#pragma once

#include "ui/kit/animations/BaseAnimation.h"

namespace ui {

// A pause between other animations.
class DelayAnimation final : public BaseAnimation {
public:
    static void Fields(auto& f) {
        BaseAnimation::Fields(f);
        f("_duration", &DelayAnimation::_duration);
    }

    engine::Task<> Play() override;

private:
    float _duration = 0;
};

}  // namespace ui
