/*
 * Ends the guided part of the first lesson. Enter allows skipping, finishes the prompts and
 * activates all cells, then starts GoOn, which waits for a released touch or a timeout before it
 * enters the playing state. Exit cancels that wait through its token.
 */
#include "game/tutorial/script/DisableTutorialConstraintsState.h"

#include <algorithm>

#include "engine/app/Input.h"
#include "engine/async/Waits.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/level/IGameScreen.h"
#include "game/tutorial/ITutorialAnalytics.h"
#include "game/tutorial/ITutorialService.h"
#include "game/tutorial/script/PlayTutorialLevelStates.h"
#include "game/tutorial/script/TutorialCellsService.h"
#include "game/tutorial/views/TutorialBottomText.h"
#include "game/tutorial/views/TutorialHeaderView.h"

namespace game {

using namespace engine;

namespace {

constexpr double LongestWait = 10;
constexpr double TextDuration = 0.3;

}  // namespace

void DisableTutorialConstraintsState::Enter(GameContext& context) {
    _tutorialService.SetCanSkip(true);
    context.GameScreen.GetElement<TutorialBottomText>()->Finish(TextDuration);
    context.GameScreen.GetElement<TutorialHeaderView>()->Finish(true);
    auto& cells = *context.GetService<TutorialCellsService>();
    cells.SetAllCellsActive();
    cells.SetTargetCell(std::nullopt);
    // Sent after the cell changes, so that listeners see the final state.
    context.GameState.RunUpdateStateEvent();
    _analytics.SetStep(6, "show_complete_4x4_level_message");
    // Exit cancels the source, so each entry needs a new one.
    _wait = CancellationSource();
    Start(GoOn(context, _wait.Token()));
}

// The touch first does what it was meant for: it may be the one that leaves the lesson.
Task<> DisableTutorialConstraintsState::GoOn(GameContext& context, CancellationToken token) {
    double left = LongestWait;
    do {
        co_await NextFrame({.point = FramePoint::LastUpdate, .token = token});
        // With frames of 0.5 and no touch, the wait of 10 ends after 20 frames.
        left -= FrameLoop::Current().Delta();
    } while (left > 0 && !IsReleased());
    // Behind a hidden screen the lesson does not go on: the step stays uncompleted and the next
    // state is not entered.
    if (!context.GameScreen.IsVisible()) co_return;
    _analytics.CompleteStep();
    context.Enter<Play4X4TutorialLevelState>();
}

bool DisableTutorialConstraintsState::IsReleased() const {
    // Lifting any one finger is enough; pressing or moving does not count.
    return std::ranges::any_of(_input.Touches(),
                               [](const TouchEvent& touch) { return touch.kind == TouchEvent::Kind::Up; });
}

}  // namespace game
