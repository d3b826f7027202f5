/*
 * Creates a grid view and an effects view for each grid of a level, then finds the view that
 * belongs to a cell or a point. Build has to come first, since it fills the list of views that the
 * other methods read and holds the level and game state until Clear drops them. While grids are
 * being built the list runs from the largest to the smallest, so that later grids can borrow cell
 * views from earlier ones. Afterwards it is ordered by grid index, which the access by position
 * relies on.
 */
#include "game/board/GridsBuilder.h"

#include <algorithm>

#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectMask.h"
#include "game/board/CellAdapter.h"
#include "game/board/GridEffectsView.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "model/LevelInfo.h"

namespace game {

using namespace engine;
using model::LevelCell;
using model::PerGridData;

void GridsBuilder::Build(GameContext& gameContext) {
    Clear();
    _gameState = &gameContext.GameState;
    _level = gameContext.GameState.SharedLevelInfo();

    // The largest grid comes first; the others take its cells where they overlap, and their size everywhere.
    std::vector<PerGridData*> grids;
    for (PerGridData& grid : _level->AllGrids()) grids.push_back(&grid);
    std::ranges::stable_sort(grids, std::greater(), &PerGridData::Size);
    GridBuildSettings settings;
    for (PerGridData* gridData : grids) {
        GridView& grid = _gridViewTemplate.Create(*_instantiator, _container.Get());
        // The list holds only the grids built so far, so the first grid gets an empty map.
        settings.PrebuiltCells = GetPrebuiltCells(*gridData);
        grid.Build(*gridData, settings);
        if (!settings.CellSize) {
            settings.CellSize = grid.Geometry().CellSize();
            _view->SetSize(grid.ContainerSize());
        }
        _grids.push_back(&grid);
        _effects.push_back(&_effectsViewTemplate.Create(*_instantiator, _perGridEffectsParent.Get()));
        _effects.back()->Init(grid);
    }
    // Activation picks views by position, so the grid indices have to run from 0 without gaps.
    std::ranges::sort(_grids, {}, [](const GridView* grid) { return grid->GridData()->Index(); });

    // A lone grid takes taps from the start. With several, the event moves the activity from one
    // to another.
    if (_grids.size() > 1) {
        _gameState->ActiveGridChanged.Subscribe(this, &GridsBuilder::OnActiveGridChanged);
    } else {
        for (GridView* grid : _grids) grid->SetActive(true);
    }
}

void GridsBuilder::Clear() {
    // Grids may hold cell views that another grid lent them, so all are cleared before the first
    // node is destroyed.
    for (GridView* grid : _grids) grid->Clear();
    for (GridView* grid : std::exchange(_grids, {})) grid->GetNode().Destroy();
    for (GridEffectsView* effects : std::exchange(_effects, {})) effects->GetNode().Destroy();
    if (_gameState) _gameState->ActiveGridChanged.Unsubscribe(this);
    _gameState = nullptr;
    _level = nullptr;
}

std::map<int, CellView*> GridsBuilder::GetPrebuiltCells(const PerGridData& gridData) const {
    std::map<int, CellView*> cells;
    for (const GridView* grid : _grids) {
        // Each pair names one shared cell twice: by its index in the new grid, then by its index
        // in the grid already built.
        for (const auto& [own, other] : gridData.Intersection(*grid->GridData())) {
            cells[own] = &grid->GetCell(other)->View;
        }
    }
    return cells;
}

void GridsBuilder::Enable(GameContext& gameContext) {
    for (GridView* grid : _grids) grid->InitGrid(gameContext.GameState);
}
void GridsBuilder::Disable(GameContext& gameContext) {
    for (GridView* grid : _grids) grid->DisposeGrid(gameContext.GameState);
}

void GridsBuilder::OnActiveGridChanged(int previous, int current) {
    _grids.at(static_cast<std::size_t>(previous))->SetActive(false);
    _grids.at(static_cast<std::size_t>(current))->SetActive(true);
}

void GridsBuilder::ShowFrame(bool isShown, double duration) {
    // The window goes on before the frame fades in, but goes off only after the frame has faded
    // out.
    if (isShown) _window->SetEnabled(true);
    KillTweens(_frame.Get());
    FadeTo(*_frame, isShown ? 1 : 0, duration).OnComplete(this, [this, isShown] {
        _window->SetEnabled(isShown);
    });
}

GridView* GridsBuilder::GetGrid(const LevelCell& cell) const {
    const int index = cell.GridData().Index();
    const auto found =
        std::ranges::find(_grids, index, [](const GridView* grid) { return grid->GridData()->Index(); });
    return found == _grids.end() ? nullptr : *found;
}

GridView* GridsBuilder::GetActiveGrid() const {
    // The level is set whenever the list has grids, because Build and Clear change the two
    // together.
    return _grids.empty() ? nullptr : _grids.at(static_cast<std::size_t>(_level->activeGridIndex));
}

CellAdapter* GridsBuilder::GetCell(const LevelCell& cell) const {
    const GridView* grid = GetGrid(cell);
    return grid ? grid->GetCell(cell.Index()) : nullptr;
}

CellAdapter* GridsBuilder::GetCellAtPosition(Vector2 worldPoint) const {
    // Where grids overlap, the one with the lowest index answers.
    for (const GridView* grid : _grids) {
        if (CellAdapter* cell = grid->GetCellAtPosition(worldPoint)) return cell;
    }
    return nullptr;
}

CellAdapter* GridsBuilder::GetCellAtPosition(Vector2 worldPoint, const PerGridData& gridData) const {
    // The grid is matched by address, so a copy of its data finds nothing.
    const auto found = std::ranges::find(_grids, &gridData, &GridView::GridData);
    return found == _grids.end() ? nullptr : (*found)->GetCellAtPosition(worldPoint);
}

CellVisibilityData GridsBuilder::CalculateVisibilityData(const CellAdapter& cell) const {
    const Vector2 size = cell.Grid.ContainerSize();
    const auto [rect, lines] = cell.Grid.GetCellRect(cell.Data.Index());
    // Turns y upwards: in a grid 900 high, a cell 100 high in the top row gets y = 900 - 100 =
    // 800.
    const Rect place{rect.x, size.y - rect.Top(), rect.width, rect.height};

    const float zoom = _zoomContainer->LocalScale().x;
    const Vector2 seenSize = size / zoom;
    // Moving the container one way shows more of the opposite side. With size 900, zoom 2 and no
    // shift the corner is 450 - 0 - 225 = 225; a shift of 100 makes it 450 - 50 - 225 = 175.
    const Vector2 corner = size / 2 - _zoomContainer->AnchoredPosition() / zoom - seenSize / 2;
    const Rect seen{corner.x, corner.y, seenSize.x, seenSize.y};
    const Rect common = Intersection(place, seen);
    return {.FullyVisible = place.x >= seen.x && place.Right() <= seen.Right() && place.y >= seen.y &&
                            place.Top() <= seen.Top(),
            .Visibility = common.width * common.height / (place.width * place.height),
            .Zoom = zoom,
            .Rect = place,
            .Padding = lines};
}

}  // namespace game
