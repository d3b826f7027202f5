#pragma once

#include "engine/tween/Tween.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace game {

// A message that fades in and out, and destroys itself when it is gone.
class TutorialMessageView : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) { BaseUIBehaviour::Fields(f); }

    engine::ValueTween<float> FadeIn();
    engine::ValueTween<float> FadeOut();
    virtual void Hide();
};

}  // namespace game
