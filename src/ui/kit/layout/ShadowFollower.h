#pragma once

#include "ui/kit/base/BaseUIBehaviour.h"

namespace engine {
class Graphic;
}

namespace ui {

// Keeps a shadow, which is a child of what casts it, at a fixed offset. Measured in the world or the canvas,
// the offset stays the same however its parent is turned.
class ShadowFollower final : public BaseUIBehaviour {
public:
    enum class Space { Local = 0, World = 1, Canvas = 2 };

    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_space", &ShadowFollower::_space);
        f("_offset", &ShadowFollower::_offset);
    }

private:
    void WhenEnabled() override { Follow(); }
    void Update() override { Follow(); }
    void Follow();
    engine::Vector2 LocalOffset() const;

    Space _space = Space::Local;
    engine::Vector2 _offset;
};

}  // namespace ui
