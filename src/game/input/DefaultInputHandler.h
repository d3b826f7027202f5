#pragma once

#include "game/input/IInputHandler.h"

namespace game {

// A tap on a key enters its digit into the selected cell.
class DefaultInputHandler final : public IInputHandler {
public:
    FocusChange Handle(const InputEvent& event) override;
};

}  // namespace game
