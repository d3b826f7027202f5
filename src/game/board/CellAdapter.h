#pragma once

#include "engine/base/Owner.h"

namespace model {
class LevelCell;
}

namespace game {

class CellView;
class GameState;
class GridView;

// A cell of the level and the view that shows it in one grid.
class CellAdapter final : public engine::Owner {
public:
    CellAdapter(GridView& grid, CellView& view, model::LevelCell& data, bool isOwner)
        : Grid(grid), View(view), Data(data), IsOwner(isOwner) {}

    GridView& Grid;
    CellView& View;
    model::LevelCell& Data;
    // This is true if the grid took the view from the pool, and false if it borrows the view of a grid that
    // it overlaps.
    const bool IsOwner;

    // Draws the cell, and hides its digit and notes until the board is revealed.
    void Init(GameState& gameState);
    void UpdateTheme();
    void UpdateData();

    // These switch on and off whether taps on the view reach the grid.
    void Enable();
    void Disable();
    void Dispose();

private:
    void OnViewClicked();

    engine::Ref<GameState> _gameState;
};

}  // namespace game
