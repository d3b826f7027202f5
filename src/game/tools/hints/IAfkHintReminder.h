#pragma once

#include "game/level/GameServices.h"

namespace game {

// Suggests a hint to a player who does nothing for a while.
class IAfkHintReminder : public ILevelRoutine {
public:
    // Stops counting the idle time, or begins to count it anew.
    virtual void SetEnabled(bool isEnabled) = 0;
};

}  // namespace game
