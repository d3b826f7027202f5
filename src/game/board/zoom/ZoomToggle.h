#pragma once

#include "game/level/IGameScreen.h"
#include "ui/kit/inputs/Toggle.h"

namespace game {

// Switches the enlarged view of the board on and off.
class ZoomToggle final : public ui::Toggle, public virtual IGameScreenElement {};

}  // namespace game
