#pragma once

#include "engine/base/Owner.h"
#include "game/level/GameServices.h"

namespace ui {
class IScreensManager;
}

namespace game {

class ILeaveLevelConfirmation;

// Leaves a classic level for the main screen, from where the player can go on with it.
class DefaultExitHandler : public IExitHandler, public engine::Owner {
public:
    DefaultExitHandler(ui::IScreensManager& screensManager, ILeaveLevelConfirmation& leaveConfirmation)
        : _screensManager(screensManager), _leaveConfirmation(leaveConfirmation) {}

    void Exit() override;
    bool Back() override;

private:
    ui::IScreensManager& _screensManager;
    ILeaveLevelConfirmation& _leaveConfirmation;
};

}  // namespace game
