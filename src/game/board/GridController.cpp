/*
 * Forwards the level's requests to the animator, the zoom, the map and the grids builder. `Enable`
 * looks these up and `Disable` drops them, and each call tests for null, so a call outside that
 * span or with a part absent completes without effect. Most methods hand back the animator's own
 * task, while `WinAnimation` puts a zoom out before it.
 */
#include "game/board/GridController.h"

#include "engine/async/Combine.h"
#include "game/board/GridAnimator.h"
#include "game/board/GridsBuilder.h"
#include "game/board/map/MapHandler.h"
#include "game/board/zoom/ZoomHandler.h"
#include "game/level/GameContext.h"

namespace game {

using namespace engine;
using model::LevelCell;

namespace {

// Stands in for an absent part, so that callers can await the result without a test of their own.
Task<> Nothing() {
    co_return;
}

}  // namespace

void GridController::Enable(GameContext& gameContext) {
    _gridsBuilder = gameContext.GameScreen.GetElement<GridsBuilder>();
    _zoomHandler = gameContext.GetService<ZoomHandler>();
    _mapHandler = gameContext.GetService<MapHandler>();
    _animator = gameContext.GetService<GridAnimator>();
}
void GridController::Disable(GameContext&) {
    _gridsBuilder = nullptr;
    _zoomHandler = nullptr;
    _mapHandler = nullptr;
    _animator = nullptr;
}

Task<> GridController::ZoomOutAsync(bool disableZoom) {
    // Both zooms are awaited together. Only the zoom handler receives `disableZoom`.
    return WhenAll(_zoomHandler ? _zoomHandler->ZoomOutAsync(disableZoom) : Nothing(),
                   _mapHandler ? _mapHandler->ZoomOutAsync() : Nothing());
}

void GridController::ShowCells() {
    if (_animator) _animator->ShowCells();
}
void GridController::HideCells() {
    if (_animator) _animator->HideCells();
}
GridView* GridController::GetActiveGrid() {
    return _gridsBuilder ? _gridsBuilder->GetActiveGrid() : nullptr;
}
void GridController::Outline(LevelCell& cell) {
    if (_animator) _animator->Outline(cell);
}

Task<> GridController::StartAnimation() {
    return _animator ? _animator->StartAnimation() : Nothing();
}
Task<> GridController::WinAnimation(LevelCell* cell) {
    co_await ZoomOutAsync(false);
    // The animator is tested after the wait, since `Disable` may have run during the zoom.
    if (cell && _animator) co_await _animator->WinAnimation(*cell);
}
Task<> GridController::CorrectSolutionAnimation(LevelCell& cell) {
    return _animator ? _animator->SuccessGroupAnimation(cell) : Nothing();
}
Task<> GridController::CollectAnimation(LevelCell& cell) {
    return _animator ? _animator->CollectAnimation(cell) : Nothing();
}
Task<> GridController::WrongSolutionAnimation(LevelCell& cell) {
    return _animator ? _animator->WrongAnimation(cell) : Nothing();
}
Task<> GridController::WaveAnimation(const GridWave& wave) {
    // The wave is copied into a by-value parameter during this call, so the caller's object need
    // not outlive the animation.
    return _animator ? _animator->PlayWaveAnimationAsync(wave) : Nothing();
}
Task<> GridController::WaitForAnimationsCompletion() {
    return _animator ? _animator->WaitForAnimationsCompletion() : Nothing();
}

}  // namespace game
