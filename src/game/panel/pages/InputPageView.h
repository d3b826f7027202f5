#pragma once

#include "engine/scene/Component.h"

namespace engine {
class HorizontalLayout;
class Node;
}  // namespace engine

namespace game {

// A page of keys. A short one stands in the middle, between two paddings.
class InputPageView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_maxElementsForPadding", &InputPageView::_maxElementsForPadding);
        f("_startPadding", &InputPageView::_startPadding);
        f("_endPadding", &InputPageView::_endPadding);
        f("_row", &InputPageView::_row);
    }

    void SetElementsCount(int count);
    // Counts a key that was put into the page.
    void AddElement() { SetElementsCount(_elementsCount + 1); }
    void SetSpacing(float spacing);

private:
    int _maxElementsForPadding = 0;
    engine::Ref<engine::Node> _startPadding;
    engine::Ref<engine::Node> _endPadding;
    engine::Ref<engine::HorizontalLayout> _row;
    int _elementsCount = 0;
};

}  // namespace game
