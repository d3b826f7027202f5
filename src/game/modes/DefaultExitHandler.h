#pragma once

#include "engine/base/Owner.h"
#include "game/screen/GameServices.h"

namespace meta {
class ILeaveLevelConfirmation;
}
namespace ui {
class IScreensManager;
}

namespace game {

// Leaves a classic level for the main screen, from where the player can go on with it.
class DefaultExitHandler : public IExitHandler, public engine::Owner {
public:
    DefaultExitHandler(ui::IScreensManager& screensManager, meta::ILeaveLevelConfirmation& leaveConfirmation)
        : _screensManager(screensManager), _leaveConfirmation(leaveConfirmation) {}

    void Exit() override;
    bool Back() override;

private:
    ui::IScreensManager& _screensManager;
    meta::ILeaveLevelConfirmation& _leaveConfirmation;
};

}  // namespace game
