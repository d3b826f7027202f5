/*
 * Builds one grid from pooled lines and cells and keeps it in step with its data. `Build` computes
 * the geometry first, since lines, cells and ground are all placed by it, and makes the ground
 * last, since that asks which cells are owned. `InitGrid` then connects the cells to the game
 * state, whose update event arrives in `OnUpdateState`. Positions of taps are turned back into
 * cells by the same geometry. Cells are numbered row by row, and `_cells` keeps that order.
 */
#include "game/board/GridView.h"

#include "core/audio/IAudioManager.h"
#include "data/storage/IDatabase.h"
#include "data/storage/SettingsStorage.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"
#include "game/board/CellAdapter.h"
#include "game/board/GridConfig.h"
#include "game/board/GridGround.h"
#include "game/level/GameState.h"
#include "game/play/SelectionService.h"
#include "model/PerGridData.h"
#include "model/SudokuGrid.h"

namespace game {

using namespace engine;
using model::PerGridData;

namespace {

constexpr double FadeDuration = 0.3;

}  // namespace

void GridView::Construct(ui::IThemesManager& themesManager, core::IAudioManager& audioManager,
                         const Lazy<ISelectionService>& selectionService, CellView::Pool& cellsPool,
                         LinesPool& linesPool, data::IDatabase& database) {
    _themesManager = &themesManager;
    _audioManager = &audioManager;
    _selectionService = &selectionService;
    _cellsPool = &cellsPool;
    _linesPool = &linesPool;
    // Points to the setting instead of copying its value, so `BuildCell` reads the size that is
    // current when a cell is built.
    _fontSize = &database.Get<data::SettingsStorage>().IndexFontSize;
}

void GridView::WhenEnabled() {
    _themesManager->AddListener(this, false);
    _fontSize->Changed.Subscribe(this, &GridView::OnFontSizeChanged);
}
void GridView::WhenDisabled() {
    _themesManager->RemoveListener(this);
    _fontSize->Changed.Unsubscribe(this);
}

void GridView::Build(PerGridData& gridData, const GridBuildSettings& settings) {
    // Returns the old lines and own cells to their pools before new ones are spawned.
    Clear();
    _gridData = &gridData;
    const Vector2* cellSize = settings.CellSize ? &*settings.CellSize : nullptr;
    _geometry = GridGeometry(gridData.Size(), gridData.QuadSize(), *_gridConfig, cellSize);
    GetNode().SetSize(ContainerSize());
    // Bold lines lie above thin ones.
    for (const bool isBold : {false, true}) {
        BuildLines(Axis::Vertical, isBold);
        BuildLines(Axis::Horizontal, isBold);
    }
    BuildCells(settings);
    BuildGround();
    SetOffset(gridData.Offset());
}

// Builds the lines that follow each other along the axis. Inner ones do not run into the border.
void GridView::BuildLines(Axis axis, bool isBold) {
    const bool isUpright = axis == Axis::Horizontal;
    const float length = At(ContainerSize(), isUpright ? Axis::Vertical : Axis::Horizontal);
    const int last = _geometry.Size();
    for (int i = 0; i <= last; ++i) {
        if (_geometry.IsBoldLine(i, axis) != isBold) continue;
        GridLine& line = _linesPool->Spawn();
        Node& node = line.GetNode();
        node.SetParent(_linesParent.Get());
        // A line is placed from the cell after it. For the closing line that is a cell just
        // outside the grid: with 9 cells of 64 in boxes of 3 and lines of 2 and 1, cell 9 would
        // start at 590, which puts the line at 588.
        const GridGeometry::Bounds next = _geometry.GetCellBoundsFromUnit(i, axis);
        const float start = i == 0 || i == last ? 0 : _gridConfig->BoldLineThickness();
        node.SetInset(isUpright ? Edge::Left : Edge::Top, next.position - next.lineBefore, next.lineBefore);
        node.SetInset(isUpright ? Edge::Top : Edge::Left, start, length - 2 * start);
        node.SetActive(true);
        line.SetBold(isBold);
        _lines.push_back(&line);
    }
}

void GridView::BuildCells(const GridBuildSettings& settings) {
    for (int i = 0; i < _gridData->TotalElements(); ++i) {
        const auto prebuilt = settings.PrebuiltCells.find(i);
        const bool isOwner = prebuilt == settings.PrebuiltCells.end();
        // A prebuilt view is borrowed: it is neither placed here nor returned to the pool by
        // `Clear`. It still gets an adapter of its own, so that the position in `_cells` equals
        // the cell's index.
        CellView& view = isOwner ? BuildCell(i) : *prebuilt->second;
        _cells.push_back(MakeOwned<CellAdapter>(*this, view, (*_gridData)[i], isOwner));
    }
}

CellView& GridView::BuildCell(int index) {
    CellView& view = _cellsPool->Spawn();
    Node& node = view.GetNode();
    node.SetParent(_cellsParent.Get());
    const Rect rect = GetCellRect(index).rect;
    node.SetInset(Edge::Left, rect.x, rect.width);
    node.SetInset(Edge::Top, rect.y, rect.height);
    node.SetActive(true);
    // Set at every spawn, because `OnFontSizeChanged` reaches only the cells that a grid holds at
    // that moment.
    view.SetFontSize(_fontSize->Value());
    return view;
}

// Makes one area for each run of own cells in a row, with the lines around it.
void GridView::BuildGround() {
    std::vector<Rect> areas;
    const Rect whole = _ground->GetNode().LocalRect();
    const int size = _geometry.Size();
    for (std::size_t i = 0; i < _cells.size(); ++i) {
        if (!_cells[i]->IsOwner) continue;
        const auto [cell, lines] = GetCellRect(static_cast<int>(i));
        // The geometry counts y downwards and the node's rectangle upwards, so distances are
        // subtracted from the top. The cell's larger y thus becomes the lower edge.
        const Vector2 min{whole.x + cell.x - lines.left, whole.Top() - cell.Top() - lines.bottom};
        const Vector2 max{whole.x + cell.Right() + lines.right, whole.Top() - cell.y + lines.top};
        // A run ends at the row's start and at a borrowed cell. If cells 3 to 5 of a row of 9 are
        // borrowed, the row gets two areas, 0 to 2 and 6 to 8. The test for the row's start comes
        // first and keeps `i - 1` from going below 0.
        const bool goesOn = static_cast<int>(i) % size != 0 && _cells[i - 1]->IsOwner;
        if (goesOn) {
            areas.back().width = max.x - areas.back().x;
        } else {
            areas.push_back(Rect::FromCorners(min, max));
        }
    }
    _ground->SetAreas(std::move(areas));
}

// The offset is counted in cells from the first grid's first cell. All grids have cells of one size.
void GridView::SetOffset(model::Point offset) {
    const auto [rect, lines] = _geometry.GetCellRect(offset.x, offset.y);
    // Subtracting the lines makes the grid's border cover the line before that cell. With cells of
    // 64 in boxes of 3 and lines of 2 and 1, an offset of 6 gives 394 - 2 = 392. The minus sign
    // turns the downward y into the upward one of the node.
    GetNode().SetAnchoredPosition({rect.x - lines.left, -(rect.y - lines.top)});
}

void GridView::UpdateData(PerGridData& gridData, const GridBuildSettings& settings) {
    // Only a first call or another size leads to a rebuild. Otherwise views, lines and geometry
    // stay, and new adapters tie the same views to the new data.
    if (!_gridData || _gridData->Size() != gridData.Size()) return Build(gridData, settings);
    _gridData = &gridData;
    for (std::size_t i = 0; i < _cells.size(); ++i) {
        const CellAdapter& old = *_cells[i];
        _cells[i] = MakeOwned<CellAdapter>(old.Grid, old.View, gridData[static_cast<int>(i)], old.IsOwner);
    }
    SetOffset(gridData.Offset());
}

void GridView::Clear() {
    _gridData = nullptr;
    for (const Owned<CellAdapter>& cell : _cells) {
        cell->Dispose();
        // A borrowed view belongs to another grid, and returning it here would hand it to the pool
        // twice.
        if (cell->IsOwner) _cellsPool->Despawn(cell->View);
    }
    _cells.clear();
    for (const Ref<GridLine>& line : _lines) {
        if (line) _linesPool->Despawn(*line);
    }
    _lines.clear();
}

void GridView::InitGrid(GameState& gameState) {
    // An earlier `HideCells` may have left the group faded out.
    _groupsCanvasGroup->SetAlpha(1);
    gameState.UpdateStateEvent.Subscribe(this, &GridView::OnUpdateState);
    for (const Owned<CellAdapter>& cell : _cells) cell->Init(gameState);
}
void GridView::DisposeGrid(GameState& gameState) {
    gameState.UpdateStateEvent.Unsubscribe(this);
}

void GridView::SetActive(bool isActive) {
    for (const Owned<CellAdapter>& cell : _cells) isActive ? cell->Enable() : cell->Disable();
}

void GridView::Clicked(CellAdapter& cell) {
    _audioManager->PlaySound(core::SoundType::SfxSelectField);
    (*_selectionService)->Select(&cell.Data);
}

// Cells take their own taps. A tap that arrives here fell on a line, and counts for the cell after it.
void GridView::OnPointerClick(const PointerData& pointer) {
    // No cell is found on the closing border or outside the grid, and the tap is then ignored.
    if (const CellAdapter* cell = GetCellAtPosition(pointer.worldPosition)) cell->View.Clicked.Raise();
}

// Redraws each cell whether it is dirty or not, and leaves the flags as they are.
void GridView::DrawCells() {
    for (const Owned<CellAdapter>& cell : _cells) {
        cell->UpdateTheme();
        cell->UpdateData();
    }
}

void GridView::OnUpdateState() {
    for (const Owned<CellAdapter>& cell : _cells) {
        cell->UpdateTheme();
        if (!cell->Data.IsDirty()) continue;
        cell->UpdateData();
        // Without this reset the cell's data would be drawn again at every later update.
        cell->Data.SetDirty(false);
    }
}

void GridView::OnThemeChanged() {
    for (const Owned<CellAdapter>& cell : _cells) cell->UpdateTheme();
}

void GridView::OnFontSizeChanged(int, int current) {
    for (const Owned<CellAdapter>& cell : _cells) cell->View.SetFontSize(current);
}

void GridView::ShowCells() {
    // A fade still running in the other direction would go on changing the same alpha.
    KillTweens(_groupsCanvasGroup.Get());
    FadeTo(*_groupsCanvasGroup, 1, FadeDuration).SetEase(Ease::OutQuad);
}
void GridView::HideCells() {
    KillTweens(_groupsCanvasGroup.Get());
    FadeTo(*_groupsCanvasGroup, 0, FadeDuration).SetEase(Ease::InQuad);
}

CellAdapter* GridView::GetCell(int index) const {
    const bool isThere = index >= 0 && index < static_cast<int>(_cells.size());
    return isThere ? _cells[static_cast<std::size_t>(index)].get() : nullptr;
}

CellAdapter* GridView::GetCellAtPosition(Vector2 worldPoint) const {
    const auto [column, row] = _geometry.PositionToIndex(GetAnchoredPosition(worldPoint));
    // Testing the column is enough, because `PositionToIndex` sets both values to -1 together. In
    // a grid of 9, column 5 in row 1 is cell 14.
    return column < 0 ? nullptr : GetCell(column + row * _geometry.Size());
}

GridGeometry::CellRect GridView::GetCellRect(int index) const {
    const int size = _geometry.Size();
    // A grid that has not been built has size 0, by which the index cannot be divided.
    return size == 0 ? GridGeometry::CellRect{} : _geometry.GetCellRect(index % size, index / size);
}

Vector2 GridView::GetAnchoredPosition(Vector2 worldPoint) const {
    const Rect rect = GetNode().LocalRect();
    const Vector2 point = GetNode().ToLocal(worldPoint);
    // Measures from the upper left corner with y downwards, as `GridGeometry` expects.
    return {point.x - rect.x, rect.Top() - point.y};
}

}  // namespace game
