#pragma once

#include "ui/kit/inputs/PointerRelay.h"

namespace ui {
class PagesView;
}

namespace game {

class InputPanelView;

// Lies over the number panel, so that one touch can change its aim: what begins on a key and runs sideways
// turns the page.
class InputPanelEventsCatcher final : public ui::PointerRelay, public engine::IPointerMoveHandler {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_inputPanel", &InputPanelEventsCatcher::_inputPanel);
        f("_pagesView", &InputPanelEventsCatcher::_pagesView);
        f("_pageSwipeAngle", &InputPanelEventsCatcher::_pageSwipeAngle);
    }

    void OnPointerMove(const engine::PointerData& pointer) override;
    void OnEndDrag(const engine::PointerData& pointer) override;
    // Fingers that type fast slip on the keys.
    float DragThreshold() const override { return 24; }

private:
    void WhenDisabled() override;
    void BeginDrag(const engine::PointerData& pointer) override;

    bool IsPageSwipe(const engine::PointerData& pointer) const;
    void BeginPageSwipe(const engine::PointerData& pointer);

    engine::Ref<InputPanelView> _inputPanel;
    engine::Ref<ui::PagesView> _pagesView;
    float _pageSwipeAngle = 45;  // from the horizontal; 0 turns no pages
};

}  // namespace game
