#pragma once

#include "game/screen/GameServices.h"

namespace game {

// Suggests a hint to who does nothing for a while.
class IAfkHintReminder : public ILevelRoutine {
public:
    // Stops counting, or begins anew.
    virtual void SetEnabled(bool isEnabled) = 0;
};

}  // namespace game
