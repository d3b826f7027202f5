#pragma once

#include "engine/base/Event.h"
#include "game/screen/GameServices.h"

namespace game {

// The aid that writes all notes.
class IAllNotesService : public virtual IGameService {
public:
    // The player has pressed its button in a level.
    engine::Event<> AllNotesClicked;
    // Whether the level in play has it.
    virtual bool Enabled() const = 0;
    // It has, and nobody has shown the player yet what it does.
    virtual bool CanShowTutorial() const = 0;
    virtual void UpdateButtonState() = 0;
};

}  // namespace game
