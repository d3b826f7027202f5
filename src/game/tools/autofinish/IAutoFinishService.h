#pragma once

#include "game/level/GameServices.h"

namespace game {

// Fills the last cells of a level by itself.
class IAutoFinishService : public virtual IGameService {
public:
    // Returns true if the automatic finish was used in the level in play.
    virtual bool Used() const = 0;
};

}  // namespace game
