#pragma once

#include "engine/base/Event.h"
#include "game/level/GameServices.h"

namespace game {

// The aid that writes all notes.
class IAllNotesService : public virtual IGameService {
public:
    // This is raised when the player presses the aid's button in a level.
    engine::Event<> AllNotesClicked;
    // Returns whether the level in play offers the aid.
    virtual bool Enabled() const = 0;
    // Returns true if the level offers the aid and the player has not been shown yet what it does.
    virtual bool CanShowTutorial() const = 0;
    virtual void UpdateButtonState() = 0;
};

}  // namespace game
