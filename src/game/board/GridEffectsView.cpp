/*
 * Registers the layer in the grid's `Effects`, where `GridAnimator` finds it, and sets the
 * follower's target.
 */
#include "game/board/GridEffectsView.h"

#include "game/board/GridView.h"
#include "ui/kit/base/RectTransformFollower.h"

namespace game {

void GridEffectsView::Init(GridView& grid) {
    grid.Effects = this;
    _follower->SetTarget(&grid.GetNode());
}

}  // namespace game
