/*
 * Covers one grid with a button that shows the grid's number, passes taps on as Clicked with that
 * grid, and tints itself while pressed. Init ties it to the grid and, if that is solved, disables
 * it and repaints the cells; Release has to follow to undo the painting.
 */
#include "game/board/map/GridSelectionView.h"

#include "engine/tween/Motions.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "game/board/CellAdapter.h"
#include "game/board/GridView.h"

namespace game {

using namespace engine;
using model::SelectType;

void GridSelectionView::Init(GridView& grid, bool isSolved, int index) {
    _grid = &grid;
    _index->SetText(std::to_string(index + 1));
    CopyRectTransform(grid.GetNode());
    _completedMark->SetActive(isSolved);
    IsActive = !isSolved;
    SetEnabled(!isSolved);
    if (isSolved) PaintCells(true);
}

void GridSelectionView::Release() {
    // Init left IsActive false just for a solved grid, so only painted cells are restored. The
    // grid is let go afterwards, since PaintCells does nothing without it.
    if (!IsActive) PaintCells(false);
    _grid = nullptr;
}

void GridSelectionView::PaintCells(bool isSolved) const {
    if (!_grid) return;
    for (const Owned<CellAdapter>& cell : _grid->GetItems()) {
        // Cells that already have a selection colour keep their theme look.
        if (isSolved && cell->Data.SelectType() == SelectType::None) {
            cell->View.UpdateBackground(SelectType::Intersection);
        } else {
            cell->UpdateTheme();
        }
    }
}

void GridSelectionView::CopyRectTransform(const Node& node) {
    // Dividing by the own scale makes both look equally large: 900 at scale 0.5 becomes 450 at
    // scale 1.
    GetNode().SetSize(node.Size() * node.Scale() / GetNode().Scale());
    GetNode().SetPosition(node.ToWorld(node.LocalRect().Center()));
}

void GridSelectionView::OnClick() {
    if (_grid) Clicked.RaiseAll(*_grid);
}

void GridSelectionView::AnimatePressed(bool isPressed, double duration) {
    DisableableButton::AnimatePressed(isPressed, duration);
    ColorTo(*_background, isPressed ? GetPressedColor() : Color(0, 0, 0, 0), duration).SetTarget(this);
}

Color GridSelectionView::GetPressedColor() const {
    const CellAdapter* cell = _grid ? _grid->GetCell(0) : nullptr;
    if (!cell) return {0, 0, 0, 0};
    const Color pressed = PressedColor();
    // The tint is the plain cell background multiplied by the pressed colour, at a quarter of its
    // alpha: 0.8 becomes 0.2.
    return (cell->View.GetBackgroundColor(SelectType::None) * pressed).WithAlpha(pressed.a * 0.25F);
}

}  // namespace game
