#pragma once

#include "engine/scene/Node.h"

namespace engine {
class CanvasGroup;
}

namespace ui {

// Base of the game's own interface components: it knows its rectangle and its canvas group.
class BaseUIBehaviour : public engine::Component {
public:
    engine::Node& RectTransform() const { return GetNode(); }
    // Returns the node's canvas group, and adds one if it has none.
    engine::CanvasGroup& GetCanvasGroup();

private:
    engine::Ref<engine::CanvasGroup> _canvasGroup;
};

}  // namespace ui
