/*
 * Covers and uncovers single cells of the active grid. BlockCell marks the cell's data, hides its
 * text and lays a cover over it, remembered by the cell's view. UnblockCell undoes this with a
 * fade. With no active grid or no such cell, both do nothing.
 */
#include "game/tutorial/views/TutorialCellBlockService.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "game/board/CellAdapter.h"
#include "game/board/GridsBuilder.h"
#include "game/level/GameContext.h"
#include "game/tutorial/mode/TutorialGameScreenViewConfig.h"
#include "game/tutorial/views/CellBlockView.h"

namespace game {

using namespace engine;

namespace {

constexpr double BlockFadeDuration = 0.5;
// Cells are numbered row by row from 0, so Last + 1 = 4 splits an index: cell 6 is column 2 of row
// 1.
constexpr int Last = 3;  // column and row of the 4x4 board

}  // namespace

void TutorialCellBlockService::Enable(GameContext& context) {
    _gridsBuilder = context.GameScreen.GetElement<GridsBuilder>();
}

// The covers are removed, since the cells' views are reused by the next board.
void TutorialCellBlockService::Disable(GameContext&) {
    if (const GridView* grid = _gridsBuilder ? _gridsBuilder->GetActiveGrid() : nullptr) {
        // A text fade begun by UnblockCell is brought to its end here, so that it does not run on
        // under the next board.
        for (const auto& cell : grid->GetItems()) CompleteTweens(&cell->View.BodyTextCanvasGroup());
    }
    _gridsBuilder = nullptr;
}

CellAdapter* TutorialCellBlockService::GetCell(int cell) const {
    const GridView* grid = _gridsBuilder ? _gridsBuilder->GetActiveGrid() : nullptr;
    return grid ? grid->GetCell(cell) : nullptr;
}

void TutorialCellBlockService::BlockCell(int index) {
    CellAdapter* cell = GetCell(index);
    if (!cell) return;
    cell->Data.SetBlocked(true);
    cell->View.BodyTextCanvasGroup().SetAlpha(0);

    // Covers meet in the middle of the lines, and reach to the frame.
    const auto [rect, lines] = cell->Grid.GetCellRect(index);
    const int column = index % (Last + 1);
    const int row = index / (Last + 1);
    const float left = column == 0 ? lines.left : lines.left / 2;
    const float right = column == Last ? lines.right : lines.right / 2;
    const float top = row == 0 ? lines.top : lines.top / 2;
    const float bottom = row == Last ? lines.bottom : lines.bottom / 2;

    Node& view = cell->View.GetNode();
    // Created under the cell's view first, so that the size and offset below are relative to the
    // cell.
    CellBlockView& cover = _viewConfig.BlockCellFadeFactory.Create(_instantiator, &view);
    Node& node = cover.GetNode();
    node.SetSize(view.Size() + Vector2{left + right, top + bottom});
    node.SetAnchoredPosition({(right - left) / 2, (top - bottom) / 2});
    // The cover must lie above the lines, which belong to the grid.
    node.SetParent(&cell->Grid.GetNode(), Node::Keep::Pose);
    _covers[&cell->View] = &cover;
}

void TutorialCellBlockService::UnblockCell(int index) {
    CellAdapter* cell = GetCell(index);
    if (!cell) return;
    cell->Data.SetBlocked(false);
    FadeTo(cell->View.BodyTextCanvasGroup(), 1, BlockFadeDuration);
    const auto cover = _covers.find(&cell->View);
    // A cell without a cover still gets its data unblocked and its text back.
    if (cover == _covers.end()) return;
    CellBlockView& view = *cover->second;
    // The cover has to outlive its map entry, which is erased at once, so the callback destroys
    // the node when the fade ends. A new cover for the same cell can be recorded meanwhile.
    FadeTo(view.Image(), 0, BlockFadeDuration).OnComplete(&view, [&view] { view.GetNode().Destroy(); });
    _covers.erase(cover);
}

}  // namespace game
