/*
 * Runs the choice of a grid in levels with several of them. A map click, the start of play or a
 * completed grid leads to SelectGridAsync, which zooms out and opens the dialog; the dialog's
 * callback leads to OnGridSelected, which closes it, activates the grid and zooms in. The
 * coroutines hold the level they began with and compare it with the current one after waits, as
 * Disable or a new Enable may have come in between. Zooming works by scaling and moving the
 * board's container.
 */
#include "game/board/map/MapHandler.h"

#include "engine/base/Guarded.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "game/board/GridsBuilder.h"
#include "game/board/map/MapButton.h"
#include "game/board/map/MapEvent.h"
#include "game/board/map/SelectGridDialog.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/level/IGridController.h"
#include "game/play/SelectionService.h"
#include "game/tools/hints/IAfkHintReminder.h"
#include "model/LevelInfo.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IInputBlock.h"
#include "ui/kit/base/RectTransformExtensions.h"

namespace game {

using namespace engine;

namespace {

constexpr double MapDuration = 0.175;

}  // namespace

void MapHandler::Enable(GameContext& gameContext) {
    _gameContext = &gameContext;
    // A selection cut short by leaving its level returns without clearing this flag, which would
    // block the choice in the next level.
    _isOpen = false;
    _gridController = gameContext.GetService<IGridController>();
    _board = gameContext.GameScreen.GetElement<GridsBuilder>();
    _mapButton = gameContext.GameScreen.GetElement<MapButton>();
    if (!_mapButton) return;
    const bool hasChoice = gameContext.LevelInfo().AllGrids().size() > 1;
    _mapButton->GetNode().SetActive(hasChoice);
    if (!hasChoice) return;
    // The level starts zoomed out at once, without a tween.
    ApplyZoom(GetZoomOutData());
    _mapButton->OnClickEvent.Subscribe(this, &MapHandler::OnMapClicked);
    gameContext.GameState.GridCompleted.Subscribe(this, &MapHandler::OnGridCompleted);
}

void MapHandler::Disable(GameContext& gameContext) {
    if (_mapButton) _mapButton->OnClickEvent.Unsubscribe(this);
    gameContext.GameState.GridCompleted.Unsubscribe(this);
    // The default placement, scale 1 at position zero with the frame for one grid, needs the
    // board, so this precedes clearing the references.
    ApplyZoom({});
    _gameContext = nullptr;
    _gridController = nullptr;
    _board = nullptr;
    _mapButton = nullptr;
    _dialogsManager.Close<SelectGridDialog>();
}

void MapHandler::OnGameStarted(GameState& gameState) {
    // Where no cell is open, the player has no grid to choose.
    if (!gameState.LevelInfo().IsSolved()) Start(SelectGridAsync(false));
}
void MapHandler::OnMapClicked() {
    Start(SelectGridAsync(true));
}
void MapHandler::OnGridCompleted(model::LevelCell&) {
    Start(SelectGridAsync(false));
}

void MapHandler::SetReminder(bool isEnabled) const {
    auto* reminder = _gameContext->GetRoutine<IAfkHintReminder>();
    if (reminder) reminder->SetEnabled(isEnabled);
}

// The level may be left, and another one begun, during any of the waits.
Task<> MapHandler::SelectGridAsync(bool sendAnalytics) {
    // The flag admits one selection at a time, so a click during the waits or while the dialog is
    // open does nothing.
    if (_isOpen || !_gameContext || !_gridController || !_board || _board->Grids().size() < 2) co_return;
    _isOpen = true;
    const Ref<GameContext> level = _gameContext;
    if (sendAnalytics) _analyticEvents.GetEvent<MapEvent>().Open(level->LevelInfo());
    // The reminder stays off until a grid has been chosen in OnGridSelected.
    SetReminder(false);
    {
        // Input is blocked just for the animations. The block ends with this scope, before the
        // wait for other dialogs, which the player must be able to close.
        const ui::InputBlockScope blocked(_inputBlock);
        co_await _gridController->WaitForAnimationsCompletion();
        if (!IsInPlay(level)) co_return;
        if (auto* selection = level->GetService<ISelectionService>()) selection->ClearSelection();
        co_await _gridController->ZoomOutAsync(true);
    }
    // Dialogs that explain something at the start of a level come first.
    co_await Until([&] { return !IsInPlay(level) || !_dialogsManager.IsAnyOpened(); });
    if (!IsInPlay(level)) co_return;
    _dialogsManager.Open<SelectGridDialog>(SelectGridDialog::Settings(
        _board->Grids(), _board->Container(), Guarded(this, [this, sendAnalytics](GridView& grid) {
            Start(OnGridSelected(grid, sendAnalytics));
        })));
}

Task<> MapHandler::OnGridSelected(GridView& grid, bool sendAnalytics) {
    // Both references are taken before the wait, after which the level or the grid may be gone.
    const Ref<GameContext> level = _gameContext;
    const Ref<GridView> chosen = &grid;
    if (level && sendAnalytics) _analyticEvents.GetEvent<MapEvent>().Close(level->LevelInfo());
    co_await _dialogsManager.CloseAsync<SelectGridDialog>();
    // Cleared only once the dialog has closed, and before the early return, so that the map can be
    // opened again in either case.
    _isOpen = false;
    if (!IsInPlay(level) || !chosen) co_return;
    SetReminder(true);
    level->GameState.SetActiveGrid(chosen->GridData()->Index());
    Start(ApplyZoomAsync(GetZoomInData(*chosen)));
}

// Fits a rectangle, given in the container's space, into the container's own area. With a room of
// 1000 by 1000 centred on zero and a rectangle of 500 by 250 centred on (200, 100), the ratios are
// 2 and 4; the smaller one wins, and the position becomes (-400, -200). A zero width or height
// counts as ratio 1 to avoid dividing by zero.
MapHandler::Placement MapHandler::GetZoomData(const Rect& rect) const {
    const Rect room = _board->Container().LocalRect();
    const float across = rect.width == 0 ? 1 : room.width / rect.width;
    const float down = rect.height == 0 ? 1 : room.height / rect.height;
    const float scale = std::min(across, down);
    return {(room.Center() - rect.Center()) * scale, scale, true};
}

MapHandler::Placement MapHandler::GetZoomInData(const GridView& grid) const {
    if (!_board) return {};
    return GetZoomData(
        ui::RectTransformExtensions::GetRectInAnotherSpace(grid.GetNode(), _board->Container()));
}

MapHandler::Placement MapHandler::GetZoomOutData() const {
    // With fewer than two grids the default placement stands, which also guarantees that the
    // rectangle below gets a value.
    if (!_board || _board->Grids().size() < 2) return {};
    std::optional<Rect> all;
    for (const GridView* grid : _board->Grids()) {
        const Rect rect =
            ui::RectTransformExtensions::GetRectInAnotherSpace(grid->GetNode(), _board->Container());
        if (all) {
            ui::RectTransformExtensions::Encapsulate(*all, rect);
        } else {
            all = rect;
        }
    }
    Placement placement = GetZoomData(*all);
    placement.isOneGrid = false;
    return placement;
}

void MapHandler::ApplyZoom(const Placement& placement) {
    // Stops a zoom still running, which would otherwise go on moving the container after it has
    // been placed.
    KillTweens(this);
    if (!_board) return;
    _board->Container().SetLocalScale(placement.scale);
    _board->Container().SetAnchoredPosition(placement.position);
    _board->ShowFrame(placement.isOneGrid, 0);
}

Task<> MapHandler::ApplyZoomAsync(Placement placement) {
    KillTweens(this);
    if (!_board) co_return;
    Node& container = _board->Container();
    constexpr float Near = 1e-5F;
    // Already being there within a small tolerance ends the task at once, so callers don't wait
    // for a tween that changes nothing. Comparing x is enough where the scale is uniform.
    const bool isThere = (container.AnchoredPosition() - placement.position).Length() < Near &&
                         std::abs(container.LocalScale().x - placement.scale) < Near;
    if (isThere) co_return;
    _board->ShowFrame(placement.isOneGrid, MapDuration);
    co_await Sequence(this)
        .Append(ScaleTo(container, placement.scale, MapDuration))
        .Join(MoveTo(container, placement.position, MapDuration));
}

Task<> MapHandler::ZoomOutAsync() {
    return ApplyZoomAsync(GetZoomOutData());
}

}  // namespace game
