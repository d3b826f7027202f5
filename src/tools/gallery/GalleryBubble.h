#pragma once

#include "engine/ui/PointerHandlers.h"
#include "ui/kit/bubbles/TextBubble.h"

namespace ui {

// Shows a bubble above its target and then wherever one touches, on the side where there is most room.
class GalleryBubble final : public engine::Component, public engine::IPointerClickHandler {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_bubble", &GalleryBubble::_bubble);
        f("_target", &GalleryBubble::_target);
    }

    void OnPointerClick(const engine::PointerData& pointer) override;

private:
    void WhenStarted() override;

    engine::Ref<TextBubble> _bubble;
    engine::Ref<engine::Node> _target;
};

}  // namespace ui
