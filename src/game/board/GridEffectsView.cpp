#include "game/board/GridEffectsView.h"

#include "engine/scene/Node.h"
#include "game/board/GridView.h"

namespace game {

void GridEffectsView::Init(GridView& grid) {
    _grid = &grid;
    grid.Effects = this;
    LateUpdate();
}

void GridEffectsView::LateUpdate() {
    if (!_grid) return;
    const engine::Node& grid = _grid->GetNode();
    engine::Node& node = GetNode();
    node.SetPivot(grid.Pivot());
    node.SetSize(grid.Size());
    node.SetLocalScale(grid.Scale() / node.Parent()->Scale());
    node.SetPosition(grid.Position());
}

}  // namespace game
