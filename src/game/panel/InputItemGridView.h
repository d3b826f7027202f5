#pragma once

#include "engine/scene/Component.h"

namespace engine {
struct Color;
class Label;
class Node;
}  // namespace engine

namespace game {

// The digit that is being dragged onto the board.
class InputItemGridView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_bodyText", &InputItemGridView::_bodyText);
    }

    // `symbol` is the value as a bit mask.
    void Init(int symbol, const engine::Color& color);
    void SetActive(bool isActive);
    engine::Node& TextTransform() const;

private:
    engine::Ref<engine::Label> _bodyText;
};

}  // namespace game
