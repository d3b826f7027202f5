#pragma once

#include <cstdint>

#include "game/level/IGameScreen.h"

namespace game {

// The clock in the header.
class ITimeView : public virtual IGameScreenElement {
public:
    virtual void UpdateTimer(std::int64_t seconds) = 0;
};

}  // namespace game
