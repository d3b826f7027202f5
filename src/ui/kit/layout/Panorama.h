#pragma once

#include <algorithm>

#include "engine/scene/Node.h"

namespace ui {

// Lets a landscape cover the width of this node. Where the picture is too narrow, `_sides`, which lies in it,
// continues it to the left and right.
class Panorama final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_picture", &Panorama::_picture);
        f("_sides", &Panorama::_sides);
    }

private:
    void WhenEnabled() override { Fill(); }
    void WhenResized() override { Fill(); }
    void Fill() {
        const float width = GetNode().Size().x;
        const engine::Vector2 picture = _picture->Size();
        _sides->SetActive(width > picture.x + 0.5F);
        // Each side is as wide as the picture, and stretched only when that is not enough.
        _sides->SetSize(engine::Axis::Horizontal, std::max(width, 3 * picture.x));
    }

    engine::Ref<engine::Node> _picture;
    engine::Ref<engine::Node> _sides;
};

}  // namespace ui
