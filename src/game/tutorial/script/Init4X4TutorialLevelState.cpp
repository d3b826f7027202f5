/*
 * Prepares the 4x4 board and hands control on at once. A reopened level goes straight to solving
 * alone, while a new one starts the tutorial analytics, reports step 1 and goes on to the
 * selection lesson.
 */
#include "game/tutorial/script/Init4X4TutorialLevelState.h"

#include "engine/ui/CanvasGroup.h"
#include "game/board/CellAdapter.h"
#include "game/board/GridsBuilder.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/level/IGameFieldButton.h"
#include "game/tutorial/ITutorialAnalytics.h"
#include "game/tutorial/script/PlayTutorialLevelStates.h"
#include "game/tutorial/script/SelectionTutorialState.h"

namespace game {

void Init4X4TutorialLevelState::Enter(GameContext& context) {
    if (auto* field = context.GameScreen.GetElement<IGameFieldButton>()) field->ReInit(context.GameState);
    context.LevelInfo().Open();
    context.Initialized();
    context.Started();
    context.GameState.Activity = true;
    // Blocking a cell sets its text's alpha to 0, so full alpha is restored here, before the next
    // state covers cells again.
    for (const auto& cell : context.GameScreen.GetElement<GridsBuilder>()->Grids().at(0)->GetItems()) {
        cell->View.BodyTextCanvasGroup().SetAlpha(1);
        cell->View.NoteContainerCanvasGroup().SetAlpha(1);
    }
    SendOpenAnalytics(context);
    if (context.LevelInfo().IsReopen()) {
        context.Enter<Play4X4TutorialLevelState>();
        // Without this return the tutorial would be reported as started and a second state
        // entered.
        return;
    }
    _analytics.StartTutorial();
    _analytics.CompleteStep(1, "start_4x4_sudoku");
    context.Enter<SelectionTutorialState>();
}

}  // namespace game
