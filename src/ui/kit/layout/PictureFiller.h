/*
 * Scales the picture evenly by the larger of the two ratios between node and picture, on enabling
 * and at each resize.
 */
#pragma once

#include <algorithm>

#include "engine/scene/Node.h"

namespace ui {

// Enlarges a picture until it covers this node.
class PictureFiller final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_picture", &PictureFiller::_picture);
    }

private:
    void WhenEnabled() override { Fill(); }
    void WhenResized() override { Fill(); }
    void Fill() {
        const engine::Vector2 size = GetNode().Size();
        const engine::Vector2 picture = _picture->Size();
        // A node of 400 x 300 and a picture of 200 x 100 give max(2, 3, 1) = 3. The 1 keeps a
        // larger picture from shrinking.
        _picture->SetLocalScale(std::max({size.x / picture.x, size.y / picture.y, 1.0F}));
    }

    engine::Ref<engine::Node> _picture;
};

}  // namespace ui
