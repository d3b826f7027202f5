#pragma once

#include "game/level/IGameScreen.h"
#include "ui/kit/buttons/BaseButton.h"

namespace game {

// Shows all grids of a level to choose from.
class MapButton final : public ui::BaseButton, public virtual IGameScreenElement {};

}  // namespace game
