/*
 * Adapts a running level to a lesson through small hooks: Enable makes a change, and Disable takes
 * back the subscriptions, the hidden area under the grid and the lifted online requirement.
 */
#include "game/tutorial/mode/TutorialRoutines.h"

#include "data/internet/IOnlineRequirement.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/level/HidingElement.h"
#include "game/level/IGameScreen.h"
#include "game/tools/hints/IHintReminderView.h"
#include "game/tutorial/TutorialConfigData.h"
#include "game/tutorial/views/SkipTutorialView.h"
#include "game/tutorial/views/TutorialGridHeaderSmallView.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"

namespace game {

void DisableOnlineRequirementTutorialRoutine::Enable(GameContext&) {
    _requirement.Disable();
}
void DisableOnlineRequirementTutorialRoutine::Disable(GameContext&) {
    // Without this the requirement would stay off after the lesson.
    _requirement.Enable();
}

void TutorialSkipButtonRoutine::Enable(GameContext& context) {
    // Needs the view that Tutorial4X4GameScreenBuilder adds, so the screen must be built first.
    // The handler refers to the context and has to be unsubscribed before the context goes.
    context.GameScreen.GetElement<SkipTutorialView>()->SkipTutorialButton().OnClickEvent.Subscribe(
        this, [&context] { context.GetService<IExitHandler>()->Exit(); });
}
void TutorialSkipButtonRoutine::Disable(GameContext& context) {
    // The screen builder's Clear destroys this view, so it may be gone by now.
    if (auto* skip = context.GameScreen.GetElement<SkipTutorialView>())
        skip->SkipTutorialButton().OnClickEvent.Unsubscribe(this);
}

void TutorialMistakeHintReminder::Enable(GameContext& context) {
    context.GameState.WrongItemEvent.Subscribe(this, [this](model::LevelCell&) { OnMistake(); });
}
void TutorialMistakeHintReminder::Disable(GameContext& context) {
    context.GameState.WrongItemEvent.Unsubscribe(this);
}
void TutorialMistakeHintReminder::OnMistake() {
    // A reminder is spent only if it was shown: when TryShowMessage fails on the first mistake,
    // the count stays 1 and the second mistake tries again.
    if (_remindersLeft > 0 && _view.TryShowMessage("lost_life")) --_remindersLeft;
}

void NoFirstSelectionTutorialRoutine::Enable(GameContext& context) {
    // A reopened level keeps its selection.
    if (!context.LevelInfo().IsReopen()) context.GameState.ClearSelection();
}

void Init6X6TutorialScreenRoutine::Enable(GameContext& context) {
    context.GameScreen.UnderGrid().Hide(0);
    if (auto* header = context.GameScreen.GetElement<TutorialGridHeaderSmallView>())
        header->Difficulty().SetKey(_config.Title.Key());
}
void Init6X6TutorialScreenRoutine::Disable(GameContext& context) {
    context.GameScreen.UnderGrid().Show(0);
}

}  // namespace game
