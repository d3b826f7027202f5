#pragma once

#include "game/level/ElementsContainer.h"

namespace game {

// What stands above the board; each game mode has its own.
class IGameHeader : public virtual IGameScreenElement {};

}  // namespace game
