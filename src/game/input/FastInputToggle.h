#pragma once

#include "ui/kit/inputs/Toggle.h"

namespace game {

// The switch of fast input on the game screen.
class FastInputToggle final : public ui::Toggle {};

}  // namespace game
