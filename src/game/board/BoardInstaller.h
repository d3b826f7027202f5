#pragma once

namespace engine {
class Container;
}

namespace game {

class GridsBuilder;

// Lets templates and assets name the classes of the board.
void EnterBoardClasses();

// Binds what boards are made of: their settings and the pools of their views. Idle views wait below the
// board.
void BindBoardViews(engine::Container& container, const GridsBuilder& board);

}  // namespace game
