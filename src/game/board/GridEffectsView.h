#pragma once

#include "engine/scene/Component.h"

namespace ui {
class RectTransformFollower;
}

namespace game {

class GridView;

// The layer for effects above one grid. It lies over that grid however the board is moved.
class GridEffectsView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_follower", &GridEffectsView::_follower);
    }

    void Init(GridView& grid);

private:
    engine::Ref<ui::RectTransformFollower> _follower;
};

}  // namespace game
