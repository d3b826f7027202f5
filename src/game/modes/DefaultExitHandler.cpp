#include "game/modes/DefaultExitHandler.h"

#include "engine/base/Guarded.h"
#include "game/modes/ILeaveLevelConfirmation.h"
#include "ui/activities/IScreensManager.h"

namespace game {

void DefaultExitHandler::Exit() {
    // The default screen is the main screen.
    _screensManager.Open(_screensManager.DefaultScreenType(), {}, ui::ScreenOpenOptions::PopTo);
}

bool DefaultExitHandler::Back() {
    // The level may be over before the player has answered.
    _leaveConfirmation.Confirm(engine::Guarded(this, [this] { Exit(); }), ProgressState::SaveProgress);
    return true;
}

}  // namespace game
