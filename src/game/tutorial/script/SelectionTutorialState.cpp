/*
 * Covers all rows but the last, allows one cell to be selected and waits until it is. Enter
 * installs a handler that asks TutorialCellsService for the target, and OnUpdateState moves on to
 * entering numbers once the selection matches. Exit lifts the limit to one cell but leaves the
 * handler and the covers in place.
 */
#include "game/tutorial/script/SelectionTutorialState.h"

#include <utility>

#include "engine/async/Waits.h"
#include "game/board/CellAdapter.h"
#include "game/board/GridsBuilder.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/tutorial/ITutorialAnalytics.h"
#include "game/tutorial/script/EnterNumbersTutorialState.h"
#include "game/tutorial/script/TutorialCellsService.h"
#include "game/tutorial/views/TutorialBottomText.h"
#include "game/tutorial/views/TutorialHeaderView.h"
#include "game/tutorial/views/TutorialMessagesView.h"

namespace game {

using namespace engine;

void SelectionTutorialState::Enter(GameContext& context) {
    _context = &context;
    auto& cells = *context.GetService<TutorialCellsService>();
    _selectionHandler.emplace(cells);
    // The service gets a pointer to a member of this state, so the state must live as long as the
    // handler is in use.
    context.GetService<ISelectionService>()->SetHandler(&*_selectionHandler);

    const model::PerGridData& grid = context.LevelInfo().AllGrids().at(0);
    // On a 4x4 grid the bound is 16 - 4 = 12, so cells 0 to 11 are covered and 12 to 15, with the
    // target 13 among them, stay visible.
    for (int cell = 0; cell < grid.TotalElements() - grid.Size(); ++cell) cells.SetCellActive(cell, false);
    cells.SetTargetCell(TargetCell);
    context.GameScreen.GetElement<TutorialHeaderView>()->Row(false);
    context.GameScreen.GetElement<TutorialBottomText>()->Row(0);
    _analytics.SetStep(2, "select_highlight_cell");
    Start(ShowMessage());
    context.GameState.UpdateStateEvent.Subscribe(this, &SelectionTutorialState::OnUpdateState);
}

// The message is shown in the next frame, when the board has been laid out.
Task<> SelectionTutorialState::ShowMessage() {
    co_await NextFrame();
    // The state may have been left during the awaited frame, and Exit sets the pointer to null.
    if (!_context) co_return;
    IGameScreen& screen = _context->GameScreen;
    const CellAdapter* cell = screen.GetElement<GridsBuilder>()->Grids().at(0)->GetCell(TargetCell);
    screen.GetElement<TutorialMessagesView>()->ClickCell(cell->View);
}

void SelectionTutorialState::OnUpdateState() {
    const model::LevelCell* selected = _context->LevelInfo().Selected();
    // The event also comes when nothing or another cell is selected, and such updates are passed
    // over.
    if (!selected || selected->Index() != TargetCell) return;
    _analytics.CompleteStep();
    // Has to stay last, since leaving this state runs Exit, which clears _context.
    _context->Enter<EnterNumbersTutorialState>();
}

void SelectionTutorialState::Exit() {
    // Exit relies on an earlier Enter, as the pointer is dereferenced without a test.
    GameContext& context = *std::exchange(_context, nullptr);
    context.GameState.UpdateStateEvent.Unsubscribe(this);
    context.GetService<TutorialCellsService>()->SetTargetCell(std::nullopt);
    context.GameScreen.GetElement<TutorialMessagesView>()->HideActiveMessage();
}

}  // namespace game
