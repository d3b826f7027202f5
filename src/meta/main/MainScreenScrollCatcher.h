#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/PointerHandlers.h"

namespace meta {

class MainScreenEventsScroll;

// Lies over the events strip, unseen, and hands every touch to what is below. Only a tap on a button that is
// cut off by the edge of the screen does not press it, but brings it into view.
class MainScreenScrollCatcher final : public engine::Component,
                                      public engine::IPointerEnterHandler,
                                      public engine::IPointerExitHandler,
                                      public engine::IPointerDownHandler,
                                      public engine::IPointerUpHandler,
                                      public engine::IPointerClickHandler,
                                      public engine::IPotentialDragHandler,
                                      public engine::IBeginDragHandler,
                                      public engine::IDragHandler,
                                      public engine::IEndDragHandler,
                                      public engine::IDropHandler,
                                      public engine::IScrollHandler {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_eventsScroll", &MainScreenScrollCatcher::_eventsScroll);
    }

    void OnPointerEnter(const engine::PointerData& pointer) override;
    void OnPointerExit(const engine::PointerData& pointer) override;
    void OnPointerDown(const engine::PointerData& pointer) override;
    void OnPointerUp(const engine::PointerData& pointer) override;
    void OnPointerClick(const engine::PointerData& pointer) override;
    void OnPotentialDrag(const engine::PointerData& pointer) override;
    void OnBeginDrag(const engine::PointerData& pointer) override;
    void OnDrag(const engine::PointerData& pointer) override;
    void OnEndDrag(const engine::PointerData& pointer) override;
    void OnDrop(const engine::PointerData& pointer) override;
    void OnScroll(const engine::PointerData& pointer) override;

private:
    engine::Ref<MainScreenEventsScroll> _eventsScroll;

    // Who took the event of that name.
    engine::Ref<engine::Node> _pointerEnter;
    engine::Ref<engine::Node> _pointerDown;
    engine::Ref<engine::Node> _pointerDrag;
    bool _drag = false;
};

}  // namespace meta
