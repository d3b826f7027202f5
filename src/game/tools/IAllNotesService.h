#pragma once

#include "game/screen/GameServices.h"

namespace game {

// The aid that writes all notes.
class IAllNotesService : public virtual IGameService {
public:
    // Whether the level in play has it.
    virtual bool Enabled() const = 0;
    virtual void UpdateButtonState() = 0;
};

}  // namespace game
