#pragma once

#include <string>

#include "engine/base/Geometry.h"
#include "game/tutorial/views/TutorialMessageView.h"

namespace ui {
class HandView;
class StyleSwitch;
class TextBubble;
}  // namespace ui

namespace game {

// Says what to touch, and a hand shows it.
class ClickBubbleTutorialMessageView final : public TutorialMessageView {
public:
    static void Fields(auto& f) {
        TutorialMessageView::Fields(f);
        f("_bubble", &ClickBubbleTutorialMessageView::_bubble);
        f("_hand", &ClickBubbleTutorialMessageView::_hand);
        f("_background", &ClickBubbleTutorialMessageView::_background);
        f("_triangle", &ClickBubbleTutorialMessageView::_triangle);
        f("_textStyle", &ClickBubbleTutorialMessageView::_textStyle);
        f("_handPivotOnCell", &ClickBubbleTutorialMessageView::_handPivotOnCell);
    }

    // Both positions are places in the world. Without a background the text stands alone, as on the board.
    void Show(const std::string& text, engine::Vector2 bubblePosition, engine::Vector2 handPosition,
              bool showBackground, engine::Node& parent);

private:
    engine::Ref<ui::TextBubble> _bubble;
    engine::Ref<ui::HandView> _hand;
    engine::Ref<engine::CanvasGroup> _background;
    engine::Ref<engine::CanvasGroup> _triangle;
    engine::Ref<ui::StyleSwitch> _textStyle;
    engine::Vector2 _handPivotOnCell;
};

}  // namespace game
