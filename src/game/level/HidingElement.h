#pragma once

#include "engine/scene/Component.h"

namespace engine {
class CanvasGroup;
}

namespace game {

// A block of the game screen that can fade away and then takes no touches.
class HidingElement final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_canvasGroup", &HidingElement::_canvasGroup);
    }

    void Show(double duration) { SetActive(true, duration); }
    void Hide(double duration) { SetActive(false, duration); }
    void SetActive(bool isActive, double duration);

private:
    engine::Ref<engine::CanvasGroup> _canvasGroup;
};

}  // namespace game
