/*
 * Leaves a lesson for the main screen, dropping its save and, if it was not completed, the rest of
 * the tutorial.
 */
#include "game/tutorial/mode/TutorialExitHandler.h"

#include "core/device/HardwareBackButton.h"
#include "game/level/GameContext.h"
#include "game/tutorial/ITutorialAnalytics.h"
#include "game/tutorial/ITutorialService.h"
#include "game/tutorial/mode/TutorialGameSaver.h"
#include "ui/activities/IScreensManager.h"

namespace meta {
class MainScreenView;
}

namespace game {

void TutorialExitHandler::Exit() {
    // Without an enabled context there is no lesson to give up, so only the screen changes.
    if (_context) {
        _analytics.SkipCurrentState();
        if (!_context->IsCompleted()) _tutorialService.MarkTutorialSkipped();
        _context->ClearSave();
        // Switched off before the screen changes, so a save on the way out is ignored.
        _saver.Enabled = false;
    }
    _screensManager.Open<meta::MainScreenView>();
}

bool TutorialExitHandler::Back() {
    if (!_backButton.Clicked()) Exit();
    return true;
}

}  // namespace game
