#pragma once

#include "game/level/GameServices.h"

namespace game {

// The hint button of the level in play.
class IHintsService : public virtual IGameService {
public:
    // Shows how many hints there are now.
    virtual void UpdateHintsCount() = 0;
};

}  // namespace game
