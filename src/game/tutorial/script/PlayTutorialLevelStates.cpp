/*
 * Runs the part of both lessons in which the player solves the board alone. Begin reports the step
 * and listens for the success event, which starts Win. Win records the result, plays the animation
 * with input blocked and lets the derived class choose the completion state. End takes the
 * subscription back, so each Begin needs an End.
 */
#include "game/tutorial/script/PlayTutorialLevelStates.h"

#include <utility>

#include "engine/scene/Node.h"
#include "game/header/GameScreenNavigationView.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/level/HidingElement.h"
#include "game/level/IGameScreen.h"
#include "game/level/IGridController.h"
#include "game/play/SelectionService.h"
#include "game/tutorial/ITutorialAnalytics.h"
#include "game/tutorial/script/CompleteTutorialLevelStates.h"
#include "game/tutorial/views/SkipTutorialView.h"
#include "game/tutorial/views/TutorialBottomText.h"
#include "game/tutorial/views/TutorialHeaderView.h"
#include "ui/activities/IInputBlock.h"

namespace game {

using namespace engine;

namespace {

constexpr double FadeDuration = 0.5;
// Counted row by row from 0, 33 is 5 * 6 + 3, which is column 3 of row 5, in the last row.
constexpr int FirstCellOf6X6 = 33;

}  // namespace

// The step is reported at its beginning, and again as skipped if the player leaves in it.
void PlayTutorialLevelState::Begin(GameContext& context, int stepNumber, const char* stepName) {
    // Must be set before the subscription below, whose handler dereferences it.
    _context = &context;
    context.GameState.Activity = true;
    _analytics.CompleteStep(stepNumber, stepName);
    _analytics.SetStep(stepNumber, stepName);
    context.GameState.SuccessGameEvent.Subscribe(
        this, [this](model::LevelCell& cell) { Start(Win(*_context, cell)); });
}

void PlayTutorialLevelState::End() {
    // The exchange clears the pointer as it is read, so a second End, or one without a Begin, does
    // nothing.
    if (GameContext* context = std::exchange(_context, nullptr))
        context->GameState.SuccessGameEvent.Unsubscribe(this);
}

// The context comes in as a parameter because End may clear _context while the animation is being
// awaited.
Task<> PlayTutorialLevelState::Win(GameContext& context, model::LevelCell& cell) {
    context.SetResult(true);
    context.Completed(true);
    // The scope lives in the coroutine, so input stays blocked across the wait and until the
    // completion state has been entered.
    const ui::InputBlockScope blocked(_inputBlock);
    if (auto* board = context.GetService<IGridController>()) co_await board->WinAnimation(&cell);
    // The player may have left the level during the animation, and then no further state may be
    // entered.
    if (!context.HasExited()) EnterCompleteState(context);
}

void Play4X4TutorialLevelState::Enter(GameContext& context) {
    // Takes away the handler set by SelectionTutorialState, which limits selection to the target
    // cell and lives inside that state.
    context.GetService<ISelectionService>()->SetHandler(nullptr);
    Begin(context, 7, "start_4x4_level_self");
    IGameScreen& screen = context.GameScreen;
    screen.ControlButtons().Show(FadeDuration);
    screen.GetElement<TutorialHeaderView>()->Finish(true);
    screen.GetElement<TutorialBottomText>()->GetNode().SetActive(false);
    screen.GetElement<SkipTutorialView>()->Hide(FadeDuration);
    if (auto* navigation = screen.GetElement<GameScreenNavigationView>()) navigation->Show(FadeDuration);
}

void Play4X4TutorialLevelState::EnterCompleteState(GameContext& context) {
    context.Enter<Complete4X4TutorialLevelState>();
}

void Play6X6TutorialLevelState::Enter(GameContext& context) {
    Begin(context, 9, "start_6x6_level_self");
    // A reopened level keeps whatever selection it has.
    if (!context.LevelInfo().IsReopen()) {
        context.GetService<ISelectionService>()->Select(
            &context.LevelInfo().AllGrids().at(0)[FirstCellOf6X6]);
    }
}

void Play6X6TutorialLevelState::EnterCompleteState(GameContext& context) {
    context.Enter<Complete6X6TutorialLevelState>();
}

}  // namespace game
