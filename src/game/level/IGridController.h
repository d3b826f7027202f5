#pragma once

#include "engine/async/Task.h"
#include "game/level/GameServices.h"

namespace model {
class LevelCell;
}

namespace game {

class GridView;
struct GridWave;

// Through this the level asks the board for its effects. A part of the board that is not there is skipped.
class IGridController : public virtual IGameService {
public:
    virtual engine::Task<> ZoomOutAsync(bool disableZoom) = 0;
    virtual void ShowCells() = 0;
    virtual void HideCells() = 0;
    virtual GridView* GetActiveGrid() = 0;
    // Marks a cell that was just selected.
    virtual void Outline(model::LevelCell& cell) = 0;

    virtual engine::Task<> StartAnimation() = 0;
    virtual engine::Task<> WinAnimation(model::LevelCell* cell) = 0;
    virtual engine::Task<> CorrectSolutionAnimation(model::LevelCell& cell) = 0;
    // Shows check marks on all cells of the digit.
    virtual engine::Task<> CollectAnimation(model::LevelCell& cell) = 0;
    virtual engine::Task<> WrongSolutionAnimation(model::LevelCell& cell) = 0;
    virtual engine::Task<> WaveAnimation(const GridWave& wave) = 0;
    virtual engine::Task<> WaitForAnimationsCompletion() = 0;
};

}  // namespace game
