#pragma once

#include "engine/base/Event.h"
#include "engine/scene/Component.h"
#include "engine/ui/PointerHandlers.h"

namespace ui {

// Gives a button or tile of the common templates its feedback: the face sinks into the edge and darkens.
class GalleryButton final : public engine::Component,
                            public engine::IPointerDownHandler,
                            public engine::IPointerUpHandler,
                            public engine::IPointerClickHandler {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("staysPressed", &GalleryButton::_staysPressed);
    }

    engine::Event<> Clicked;

    void OnPointerDown(const engine::PointerData&) override { Show(true, 0.08); }
    void OnPointerUp(const engine::PointerData&) override { Show(_staysPressed, 0.14); }
    void OnPointerClick(const engine::PointerData&) override { Clicked.RaiseAll(); }

private:
    void WhenEnabled() override { Show(_staysPressed, 0); }
    void Show(bool isPressed, double seconds);

    bool _staysPressed = false;
};

}  // namespace ui
