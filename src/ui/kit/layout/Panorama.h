#pragma once

#include <algorithm>

#include "engine/scene/Node.h"

namespace ui {

// Lets a landscape cover this node. It grows with the node's height; where it is too narrow then, `_sides`,
// which lies in it, continues it to the left and right.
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
        const engine::Vector2 size = GetNode().Size();
        const engine::Vector2 picture = _picture->Size();
        const float scale = std::max(size.y / picture.y, 1.0F);
        const float width = size.x / scale;
        _picture->SetLocalScale(scale);
        _sides->SetActive(width > picture.x + 0.5F);
        // Each side is as wide as the picture, and stretched only when that is not enough.
        _sides->SetSize(engine::Axis::Horizontal, std::max(width, 3 * picture.x));
    }

    engine::Ref<engine::Node> _picture;
    engine::Ref<engine::Node> _sides;
};

}  // namespace ui
