/*
 * Places the error bubble beside the cell it speaks of. OnData gets the side and the point from
 * PlaceFor and shows the bubble there, or does nothing when there is no view of the cell.
 */
#include "game/input/FastInputErrorDialog.h"

#include "game/board/CellView.h"
#include "model/LevelInfo.h"

namespace game {

using namespace engine;
using Side = ui::Bubble::RelativePosition;

namespace {

struct Place {
    Side side;
    Vector2 point;  // of the cell's rectangle
};

// Places the bubble on the side of the cell that has more room.
Place PlaceFor(const model::LevelCell& cell) {
    // The column is tested first, so a corner cell gets Right or Left. With Size 9 and a quad
    // height of 3, x 4 gives Top at y 5 but Bottom at y 3.
    const model::PerGridData& grid = cell.GridData();
    const model::LevelCell::Place& position = cell.Position();
    if (position.x == 0) return {Side::Right, {0.9F, 0.5F}};
    if (position.x >= grid.Size() - 1) return {Side::Left, {0.1F, 0.5F}};
    if (position.y > grid.QuadSize().y) return {Side::Top, {0.5F, 0.9F}};
    return {Side::Bottom, {0.5F, 0.1F}};
}

}  // namespace

FastInputErrorDialogSettings::FastInputErrorDialogSettings(const model::LevelCell& target,
                                                           const CellView& targetView)
    : Target(target), TargetView(&targetView) {}

void FastInputErrorDialog::OnData() {
    if (!Data().TargetView) return;
    const Place place = PlaceFor(Data().Target);
    _bubble->ShowAt(Data().TargetView->GetNode(), place.point, place.side);
}

}  // namespace game
