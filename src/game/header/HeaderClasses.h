#pragma once

namespace game {

// Lets views name the classes of what stands above the board.
void EnterHeaderClasses();

}  // namespace game
