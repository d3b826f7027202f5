#pragma once

#include <map>

#include "engine/scene/Component.h"
#include "engine/ui/PointerHandlers.h"

namespace ui {

// Lies unseen over other elements, catches all that fingers do there and hands it on to the element below. A
// derived class decides which element gets a drag, and may keep a click back.
class PointerRelay : public engine::Component,
                     public engine::IPointerEnterHandler,
                     public engine::IPointerExitHandler,
                     public engine::IPointerDownHandler,
                     public engine::IPointerUpHandler,
                     public engine::IPointerClickHandler,
                     public engine::IBeginDragHandler,
                     public engine::IDragHandler,
                     public engine::IEndDragHandler,
                     public engine::IDropHandler,
                     public engine::IScrollHandler {
public:
    void OnPointerEnter(const engine::PointerData& pointer) final;
    void OnPointerExit(const engine::PointerData& pointer) final;
    void OnPointerDown(const engine::PointerData& pointer) final;
    void OnPointerUp(const engine::PointerData& pointer) final;
    void OnPointerClick(const engine::PointerData& pointer) final;
    void OnBeginDrag(const engine::PointerData& pointer) final;
    void OnDrag(const engine::PointerData& pointer) final;
    void OnEndDrag(const engine::PointerData& pointer) override;
    void OnDrop(const engine::PointerData& pointer) final;
    void OnScroll(const engine::PointerData& pointer) final;

protected:
    // The nodes that got a finger's last event of each kind.
    struct Touch {
        engine::Ref<engine::Node> _pointerEnter;
        engine::Ref<engine::Node> _pointerDown;
        engine::Ref<engine::Node> _pointerDrag;
        bool _drag = false;
    };

    // A derived class tells an element here that a drag begins. The rest of the drag goes to `_pointerDrag`.
    virtual void BeginDrag(const engine::PointerData& pointer) = 0;
    // This is called when the finger came up where it went down, without a drag.
    virtual void Click(engine::Node& pressed, const engine::PointerData& pointer);
    void WhenDisabled() override;

    engine::Node* NodeBelow(const engine::PointerData& pointer) const;
    Touch& TouchOf(const engine::PointerData& pointer) { return _touches[pointer.id]; }
    // Releases what this finger presses, without clicking it.
    void ReleasePressed(const engine::PointerData& pointer);

private:
    std::map<int, Touch> _touches;  // by the number of the finger
};

}  // namespace ui
