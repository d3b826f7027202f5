/*
 * Scales and moves the board's zoom container while the value in _isActive is true, and keeps
 * sticky labels for the highlighted number. The toggle is bound to _isActive, whose Changed event
 * leads to OnStatusChanged and from there to ZoomIn or ZoomOutAsync. _isActive holds what was
 * asked for and _isZoomed what the board shows; they differ, for example, when there is no active
 * grid to enlarge. Enable has to come first, since it finds the board and sets the scale that the
 * geometry below relies on, and Disable puts the board back.
 */
#include "game/board/zoom/ZoomHandler.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/Canvas.h"
#include "game/board/CellAdapter.h"
#include "game/board/GridsBuilder.h"
#include "game/board/zoom/ZoomEvent.h"
#include "game/board/zoom/ZoomToggle.h"
#include "game/level/FeatureFlagsContainer.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "model/LevelInfo.h"
#include "model/SudokuGrid.h"
#include "ui/kit/base/RectTransformExtensions.h"

namespace game {

using namespace engine;
using model::LevelCell;
using model::SelectType;

namespace {

constexpr double ZoomDuration = 0.375;

}  // namespace

void ZoomHandler::Enable(GameContext& gameContext) {
    DisableStickyValues();
    _gameContext = &gameContext;
    const model::Point quad = gameContext.LevelInfo().AllGrids().front().QuadSize();
    // The longer side of a box sets the scale: a 3 by 3 or 3 by 2 box gives 1.5, a 4 by 4 box
    // gives 2. The cast keeps the half that integer division would drop.
    _zoomScale = static_cast<float>(std::max(quad.x, quad.y)) / 2;
    _board = gameContext.GameScreen.GetElement<GridsBuilder>();
    _toggle = gameContext.GameScreen.GetElement<ZoomToggle>();
    const bool isOffered = _board && gameContext.FeatureFlags.Get("Zoom.Enabled", true);
    if (_toggle) _toggle->GetNode().SetActive(isOffered);
    if (_board) _board->SetEnabled(false);
    if (!isOffered) return;
    // Reset before OnStatusChanged is subscribed below, so a value left on by an earlier level
    // does not start a zoom-out here.
    _isActive.SetValue(false);
    if (_toggle) _toggle->SetToggleData(&_isActive);
    gameContext.GameState.UpdateStateEvent.Subscribe(this, &ZoomHandler::OnUpdateState);
    gameContext.GameState.HintGiven.Subscribe(this, &ZoomHandler::OnHint);
    _isActive.Changed.Subscribe(this, &ZoomHandler::OnStatusChanged);
}

void ZoomHandler::Disable(GameContext& gameContext) {
    gameContext.GameState.UpdateStateEvent.Unsubscribe(this);
    gameContext.GameState.HintGiven.Unsubscribe(this);
    _isActive.Changed.Unsubscribe(this);
    if (_toggle) _toggle->SetToggleData(nullptr);
    // The tweens have to end first, or a running one would write over the scale and position set
    // below.
    KillTweens(this);
    if (_board) {
        _board->SetEnabled(false);
        _board->Dragged.Unsubscribe(this);
        _board->ZoomContainer().SetLocalScale(1);
        _board->ZoomContainer().SetAnchoredPosition({});
    }
    DisableStickyValues();
    _isZoomed = false;
    _zoomScale = 1;
    // From here on IsActive is false, whatever _isActive still holds.
    _gameContext = nullptr;
    _toggle = nullptr;
    _board = nullptr;
}

void ZoomHandler::OnStatusChanged(bool wasOn, bool isOn) {
    if (wasOn == isOn) return;
    if (_gameContext && !_isRestoring)
        _analyticEvents.GetEvent<ZoomEvent>().Status(isOn, _gameContext->LevelInfo());
    if (!_board) return;
    _board->SetEnabled(isOn);
    if (isOn) {
        _board->Dragged.Subscribe(this, &ZoomHandler::OnDrag);
        ZoomIn();
    } else {
        _board->Dragged.Unsubscribe(this);
        Start(ZoomOutAsync(false));
    }
}

std::optional<Vector2> ZoomHandler::Place() const {
    if (!_board || !_isZoomed) return std::nullopt;
    return _board->ZoomContainer().AnchoredPosition();
}

void ZoomHandler::ZoomInAt(Vector2 place) {
    _isRestoring = true;
    // This runs OnStatusChanged and through it ZoomIn, which sets _isZoomed at once if there is
    // something to enlarge.
    _isActive.SetValue(true);
    _isRestoring = false;
    if (!_isZoomed) return;
    // Jumps to the full scale. Only then can the given place replace the one that ZoomIn was
    // heading for.
    CompleteTweens(this);
    _board->ZoomContainer().SetAnchoredPosition(ClampGridPosition(place, *_board->GetActiveGrid()));
    if (_toggle) _toggle->View().UpdateState(true, false);
}

void ZoomHandler::ZoomIn() {
    const GridView* grid = _board ? _board->GetActiveGrid() : nullptr;
    if (!IsActive() || !grid || _isZoomed) return;
    const model::LevelInfo& level = _gameContext->LevelInfo();
    if (level.Selected()) return ZoomIn(*level.Selected(), *grid);
    // A selected value of 0 only clears the labels.
    if (level.SelectedValue() != _stickyValue) EnableStickyValues(level.SelectedValue());
    // Without a selected cell the target is an empty rectangle in the middle. A centred board
    // already shows it, so it is scaled but not moved.
    const Vector2 middle = grid->ContainerSize() / 2;
    ZoomIn({middle.x, middle.y, 0, 0}, *grid);
}

// Zooms in on the box that holds the cell.
void ZoomHandler::ZoomIn(const LevelCell& cell, const GridView& grid) {
    // A cell that this grid does not hold leaves the board as it is, even though the toggle is on.
    if (!grid.GetCell(cell.Index())) return;
    const model::SudokuGrid& problem = grid.GridData()->Problem();
    const int size = problem.Size();
    const int width = problem.QuadSize().x;
    const int first = problem.FlatToFirstIndexInQuad(cell.Index());
    // Steps from the first cell of the box to its last by whole rows and then columns. In a 9 by 9
    // grid with boxes 3 wide that is 8 / 3 * 9 + 8 % 3 = 20 cells further, in a 6 by 6 grid 5 / 3
    // * 6 + 5 % 3 = 8.
    const int last = first + (size - 1) / width * size + (size - 1) % width;
    Rect box = GetCellRect(grid, first);
    ui::RectTransformExtensions::Encapsulate(box, GetCellRect(grid, last));
    const int value = cell.SymbolInfo().currentSolution;
    if (value != 0 && value != _stickyValue) EnableStickyValues(value);
    ZoomIn(box, grid);
}

// Moves the view just as far as it takes to see the rectangle.
void ZoomHandler::ZoomIn(const Rect& rect, const GridView& grid) {
    Node& container = _board->ZoomContainer();
    const Vector2 range = grid.GetZoomSize(_zoomScale);
    const Vector2 position = container.AnchoredPosition();
    // Expresses the window in units of the unscaled grid. Moving the container to the right shows
    // what lies further left, hence the minus, and the division takes the scale out.
    const Vector2 corner = grid.ContainerSize() / 2 - position / _zoomScale - range / 2;
    const Rect window{corner.x, corner.y, range.x, range.y};
    Rect both = window;
    ui::RectTransformExtensions::Encapsulate(both, rect);
    // Stretching the window to reach the rectangle moves its centre by half of what was missing,
    // so the factor 2 restores the whole. If 40 units are missing on the right at scale 1.5, the
    // centres differ by -20 and the container moves by -60. A rectangle already inside gives zero.
    const Vector2 way = (window.Center() - both.Center()) * (2 * _zoomScale);

    // Set before the motion starts, so drags, hints and state updates are handled while the board
    // still grows.
    _isZoomed = true;
    KillTweens(this);
    _zoomIn = Sequence(this)
                  .Append(ScaleTo(container, _zoomScale, ZoomDuration))
                  .Join(MoveTo(container, ClampGridPosition(position + way, grid), ZoomDuration));
}

// Returns the cell's rectangle with the lines around it, counted from the lower left corner.
Rect ZoomHandler::GetCellRect(const GridView& grid, int index) const {
    const auto [rect, lines] = grid.GetCellRect(index);
    // The counted part of the lines grows with the scale: half at 1, two thirds at 1.5, three
    // quarters at 2.
    const float share = 1 - 0.5F / _zoomScale;
    // The grid counts y from the top, so it is turned over here: in a container 900 high, a cell
    // whose Top() is 100 starts at 800, less its share of the bottom line.
    return {rect.x - lines.left * share, grid.ContainerSize().y - rect.Top() - lines.bottom * share,
            rect.width + (lines.left + lines.right) * share,
            rect.height + (lines.top + lines.bottom) * share};
}

Vector2 ZoomHandler::ClampGridPosition(Vector2 position, const GridView& grid) const {
    const Vector2 range = grid.GetZoomSize(_zoomScale);
    // Each axis stays within the zoom size on both sides of the centre: with a range of 200, a
    // position of 260 becomes 200.
    return {std::clamp(position.x, -range.x, range.x), std::clamp(position.y, -range.y, range.y)};
}

Task<> ZoomHandler::ZoomOutAsync(bool disableZoom) {
    Task<> way = ZoomOut();
    if (disableZoom) {
        // This leads through OnStatusChanged to another ZoomOut. Whichever of the two runs second
        // finds _isZoomed false and returns, so the motion is not started twice.
        _isActive.SetValue(false);
        if (_toggle) _toggle->View().UpdateState(false, true);
    }
    co_await way;
}

Task<> ZoomHandler::ZoomOut() {
    if (!_board || !_isZoomed) co_return;
    // Cleared before the motion, so that drags and state updates no longer touch a board on its
    // way back.
    _isZoomed = false;
    KillTweens(this);
    Node& container = _board->ZoomContainer();
    // The labels stay until the board has arrived. Both tweens last equally long, so scale and
    // position arrive together.
    co_await Sequence(this)
        .Append(ScaleTo(container, 1, ZoomDuration))
        .Join(MoveTo(container, {}, ZoomDuration))
        .OnComplete(this, [this] { DisableStickyValues(); });
}

void ZoomHandler::OnDrag(const PointerData& pointer) {
    const GridView* grid = _board ? _board->GetActiveGrid() : nullptr;
    if (!IsActive() || !_isZoomed || !grid) return;
    Canvas* canvas = _board->GetNode().FindUp<Canvas>();
    // The pointer's delta is divided by the canvas scale to match the container's units: 30 at a
    // factor of 1.5 moves the board by 20.
    const float scale = canvas ? canvas->Root().ScaleFactor() : 1;
    Node& container = _board->ZoomContainer();
    container.SetAnchoredPosition(
        ClampGridPosition(container.AnchoredPosition() + pointer.delta / scale, *grid));
}

void ZoomHandler::OnUpdateState() {
    if (!IsActive() || !_isZoomed) return;
    const int value = _gameContext->LevelInfo().SelectedValue();
    if (value != 0) {
        // Rebuilt even for an unchanged value, since the cells that hold it or their highlighting
        // may have changed.
        EnableStickyValues(value);
    } else {
        DisableStickyValues();
    }
}

// The player would miss a hint out of sight. A cell that is seen while the board moves may be gone when it
// stands.
void ZoomHandler::OnHint(const LevelCell& cell) {
    const CellAdapter* view = _board && _isZoomed ? _board->GetCell(cell) : nullptr;
    // A cell without a view, or in a grid that is not the active one, moves nothing.
    if (!view || &view->Grid != _board->GetActiveGrid()) return;
    if (_zoomIn.IsActive() || !_board->CalculateVisibilityData(*view).FullyVisible) ZoomIn(cell, view->Grid);
}

// The labels of wrong entries lie above those of right ones.
void ZoomHandler::EnableStickyValues(int value) {
    // Also resets _stickyValue, so the early return below leaves no labels and a value of 0.
    DisableStickyValues();
    const GridView* grid = _board ? _board->GetActiveGrid() : nullptr;
    if (!grid || value == 0) return;
    _stickyValue = value;
    for (const Owned<CellAdapter>& cell : grid->GetItems()) {
        const SelectType type = cell->Data.SelectType();
        const bool isHighlighted = type != SelectType::None && type != SelectType::Intersection;
        if (!isHighlighted || cell->Data.SymbolInfo().currentSolution != value) continue;
        StickyValueView& view = _stickyValuesPool.Spawn();
        view.GetNode().SetParent(&_board->GlobalEffectsParent());
        if (cell->Data.SymbolInfo().IsRightSolution()) view.GetNode().SetSiblingIndex(0);
        view.GetNode().SetActive(true);
        view.Init(*cell, *_board);
        _stickyValues.emplace_back(&view);
    }
}

void ZoomHandler::DisableStickyValues() {
    // The member is emptied before the loop, which walks the old list and skips empty references.
    for (const Ref<StickyValueView>& view : std::exchange(_stickyValues, {})) {
        if (view) _stickyValuesPool.Despawn(*view);
    }
    _stickyValue = 0;
}

}  // namespace game
