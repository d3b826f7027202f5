#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/PointerHandlers.h"

namespace engine {
class Node;
}
namespace ui {
class PagesView;
}

namespace game {

class InputPanelView;

// Lies over the number panel, catches all that fingers do there and hands it on to the element below. Thus
// one touch can change its aim: what begins on a key and runs sideways turns the page.
class InputPanelEventsCatcher final : public engine::Component,
                                      public engine::IPointerEnterHandler,
                                      public engine::IPointerExitHandler,
                                      public engine::IPointerMoveHandler,
                                      public engine::IPointerDownHandler,
                                      public engine::IPointerUpHandler,
                                      public engine::IPointerClickHandler,
                                      public engine::IBeginDragHandler,
                                      public engine::IDragHandler,
                                      public engine::IEndDragHandler,
                                      public engine::IDropHandler,
                                      public engine::IScrollHandler {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_inputPanel", &InputPanelEventsCatcher::_inputPanel);
        f("_pagesView", &InputPanelEventsCatcher::_pagesView);
        f("_pageSwipeAngle", &InputPanelEventsCatcher::_pageSwipeAngle);
    }

    void OnPointerEnter(const engine::PointerData& pointer) override;
    void OnPointerExit(const engine::PointerData& pointer) override;
    void OnPointerMove(const engine::PointerData& pointer) override;
    void OnPointerDown(const engine::PointerData& pointer) override;
    void OnPointerUp(const engine::PointerData& pointer) override;
    void OnPointerClick(const engine::PointerData& pointer) override;
    void OnBeginDrag(const engine::PointerData& pointer) override;
    void OnDrag(const engine::PointerData& pointer) override;
    void OnEndDrag(const engine::PointerData& pointer) override;
    void OnDrop(const engine::PointerData& pointer) override;
    void OnScroll(const engine::PointerData& pointer) override;

private:
    void WhenDisabled() override;

    engine::Node* NodeBelow(const engine::PointerData& pointer) const;
    bool IsPageSwipe(const engine::PointerData& pointer) const;
    void BeginPageSwipe(const engine::PointerData& pointer);

    engine::Ref<InputPanelView> _inputPanel;
    engine::Ref<ui::PagesView> _pagesView;
    float _pageSwipeAngle = 45;  // from the horizontal; 0 turns no pages
    // Who got the last event of each kind.
    engine::Ref<engine::Node> _pointerEnter;
    engine::Ref<engine::Node> _pointerDown;
    engine::Ref<engine::Node> _pointerDrag;
    bool _drag = false;
};

}  // namespace game
