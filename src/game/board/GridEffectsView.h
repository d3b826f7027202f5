#pragma once

#include "engine/scene/Component.h"

namespace game {

class GridView;

// The layer for effects above one grid. It lies over that grid however the board is moved.
class GridEffectsView final : public engine::Component {
public:
    void Init(GridView& grid);
    void Clear() { _grid = nullptr; }

private:
    void LateUpdate() override;

    engine::Ref<GridView> _grid;
};

}  // namespace game
