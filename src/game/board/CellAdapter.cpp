/*
 * Connects a cell of the level with its view: data and colours go to the view, taps go to the
 * grid. Init supplies the game that the updates pass on, and Dispose drops it.
 */
#include "game/board/CellAdapter.h"

#include "engine/ui/CanvasGroup.h"
#include "game/board/CellView.h"
#include "game/board/GridView.h"
#include "game/level/GameState.h"

namespace game {

void CellAdapter::Init(GameState& gameState) {
    _gameState = &gameState;
    UpdateTheme();
    UpdateData();
    View.BodyTextCanvasGroup().SetAlpha(0);
    View.NoteContainerCanvasGroup().SetAlpha(0);
}

void CellAdapter::UpdateTheme() {
    View.UpdateTheme(Data, _gameState.Get());
}
void CellAdapter::UpdateData() {
    View.SetData(Data, _gameState.Get());
}

void CellAdapter::Enable() {
    View.Clicked.Subscribe(this, &CellAdapter::OnViewClicked);
}
void CellAdapter::Disable() {
    View.Clicked.Unsubscribe(this);
}

void CellAdapter::OnViewClicked() {
    // A tap on a blocked cell ends here, so the grid hears only of cells in play.
    if (!Data.IsBlocked()) Grid.Clicked(*this);
}

void CellAdapter::Dispose() {
    View.ClearNotes();
    View.Clicked.Clear();
    _gameState = nullptr;
}

}  // namespace game
