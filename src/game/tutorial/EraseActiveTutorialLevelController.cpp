/*
 * Clears the current level on initialization if it is a tutorial level; with another level, or
 * none, nothing is changed.
 */
#include "game/tutorial/EraseActiveTutorialLevelController.h"

#include "data/levels/ILevelInfosManager.h"
#include "game/tutorial/TutorialLevelComponents.h"

namespace game {

void EraseActiveTutorialLevelController::Initialize() {
    const auto level = _levelInfosManager.CurrentLevelInfo();
    if (level && IsTutorial(*level)) _levelInfosManager.UpdateCurrentLevelInfo(nullptr, true);
}

}  // namespace game
