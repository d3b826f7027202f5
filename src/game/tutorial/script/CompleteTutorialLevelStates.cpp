/*
 * Ends each lesson with a dialog whose buttons decide what comes next. Entering a state opens the
 * dialog and reports a step; the button then runs Continue, Skip or Finish, which report the
 * outcome before they start the next level or leave through the exit handler.
 */
#include "game/tutorial/script/CompleteTutorialLevelStates.h"

#include "data/storage/IDatabase.h"
#include "data/storage/SettingsStorage.h"
#include "engine/base/Guarded.h"
#include "game/level/GameContext.h"
#include "game/level/IGameScreen.h"
#include "game/tutorial/ITutorialAnalytics.h"
#include "game/tutorial/TutorialLevelProvider.h"
#include "game/tutorial/views/TutorialCompleteDialog.h"
#include "game/tutorial/views/TutorialStagesConfig.h"
#include "ui/activities/IDialogsManager.h"

namespace game {

using namespace engine;

void Complete4X4TutorialLevelState::Enter(GameContext& context) {
    _context = &context;
    // The dialog may outlive the level.
    TutorialCompleteDialog::Settings settings;
    settings.StageConfig = _stages.Stages.at(0);
    settings.ContinueButtonAction = Guarded(this, [this] { Continue(); });
    settings.SkipButtonAction = Guarded(this, [this] { Skip(); });
    _dialogsManager.Open<TutorialCompleteDialog>(std::move(settings));
    _database.Get<data::SettingsStorage>().IndexFontSize.DeleteValue();
    _analytics.SetStep(8, "tutorial_4x4_completed");
}

void Complete4X4TutorialLevelState::Continue() {
    // The state may have been left while the dialog was open, and Exit has then cleared the
    // context.
    if (!_context) return;
    _analytics.CompleteStep();
    // Index 1 is the 6x6 lesson. If it cannot be loaded, the player leaves as if there were no
    // more lessons.
    if (auto level = _levelProvider.Get(1)) {
        _context->GameScreen.StartLevel(std::move(level));
    } else {
        _context->GetService<IExitHandler>()->Exit();
    }
}

void Complete4X4TutorialLevelState::Skip() {
    if (!_context) return;
    _analytics.SkipCurrentState();
    _context->GetService<IExitHandler>()->Exit();
}

void Complete6X6TutorialLevelState::Enter(GameContext& context) {
    _context = &context;
    TutorialCompleteDialog::Settings settings;
    // The config needs at least two stages: index 0 for the 4x4 lesson and index 1 for this one.
    settings.StageConfig = _stages.Stages.at(1);
    settings.ContinueButtonAction = Guarded(this, [this] { Finish(); });
    _dialogsManager.Open<TutorialCompleteDialog>(std::move(settings));
    _analytics.CompleteStep(10, "tutorial_6x6_completed");
}

void Complete6X6TutorialLevelState::Finish() {
    if (!_context) return;
    // Comes before the exit, because TutorialExitHandler::Exit calls SkipCurrentState.
    _analytics.CompleteTutorial();
    _context->GetService<IExitHandler>()->Exit();
}

}  // namespace game
