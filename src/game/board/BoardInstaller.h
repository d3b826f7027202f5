#pragma once

namespace engine {
class Container;
}

namespace game {

// Lets templates and assets name the classes of the board.
void EnterBoardClasses();

// Binds what the board is made of: its settings and the pools of its views. Needs the `GridsBuilder`.
void BindBoardViews(engine::Container& container);

}  // namespace game
