/*
 * Sets the node's anchored position anew on enabling and at each update, after turning the offset
 * from the chosen space into local axes.
 */
#include "ui/kit/layout/ShadowFollower.h"

#include "engine/ui/Canvas.h"

namespace ui {

using namespace engine;

void ShadowFollower::Follow() {
    GetNode().SetAnchoredPosition(LocalOffset());
}

Vector2 ShadowFollower::LocalOffset() const {
    const Node& node = GetNode();
    switch (_space) {
        case Space::Local:
            return _offset;
        case Space::World:
            return node.DirectionToLocal(_offset);
        case Space::Canvas:
            if (const auto* canvas = node.FindUp<Canvas>()) {
                // The offset goes from the canvas's axes to the world's, then to this node's.
                // Without a canvas it counts as local.
                return node.DirectionToLocal(canvas->GetNode().DirectionToWorld(_offset));
            }
            return _offset;
    }
    throw std::out_of_range("there is no such space for a shadow");
}

}  // namespace ui
