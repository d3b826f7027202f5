/*
 * Declares the level's entry point to the board, which keeps references to the board's parts
 * between `Enable` and `Disable` and passes each request on to them.
 */
#pragma once

#include "engine/base/Owner.h"
#include "game/level/IGridController.h"

namespace game {

class GridAnimator;
class GridsBuilder;
class MapHandler;
class ZoomHandler;

// Hands what the level asks for to the parts of the board.
class GridController final : public IGridController, public engine::Owner {
public:
    void Enable(GameContext& gameContext) override;
    void Disable(GameContext& gameContext) override;

    engine::Task<> ZoomOutAsync(bool disableZoom) override;
    void ShowCells() override;
    void HideCells() override;
    GridView* GetActiveGrid() override;
    void Outline(model::LevelCell& cell) override;

    engine::Task<> StartAnimation() override;
    // With a null cell the board only zooms out and no wave is played.
    engine::Task<> WinAnimation(model::LevelCell* cell) override;
    engine::Task<> CorrectSolutionAnimation(model::LevelCell& cell) override;
    engine::Task<> CollectAnimation(model::LevelCell& cell) override;
    engine::Task<> WrongSolutionAnimation(model::LevelCell& cell) override;
    engine::Task<> WaveAnimation(const GridWave& wave) override;
    engine::Task<> WaitForAnimationsCompletion() override;

private:
    // These references are null before `Enable` and after `Disable`, so a new method has to test
    // the one it uses.
    engine::Ref<GridsBuilder> _gridsBuilder;
    engine::Ref<ZoomHandler> _zoomHandler;
    engine::Ref<MapHandler> _mapHandler;
    engine::Ref<GridAnimator> _animator;
};

}  // namespace game
