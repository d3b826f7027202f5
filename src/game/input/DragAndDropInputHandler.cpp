/*
 * Lets the player drag a key onto a cell. BeginDrag remembers the key and takes the focus, Drag
 * moves a ghost of the digit and highlights the cell beneath it, and EndDrag enters the digit and
 * gives the focus up. The target is looked up under the ghost's text, not under the pointer, so
 * the ghost has to be moved before each lookup.
 */
#include "game/input/DragAndDropInputHandler.h"

#include "engine/scene/Node.h"
#include "game/board/CellAdapter.h"
#include "game/board/GridsBuilder.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/panel/InputItemGridView.h"
#include "game/panel/InputItemView.h"
#include "game/panel/InputPanelView.h"
#include "game/play/SelectionService.h"

namespace game {

using namespace engine;
using model::LevelCell;

void DragAndDropInputHandler::Enable(GameContext& context) {
    _gridsBuilder = context.GameScreen.GetElement<GridsBuilder>();
}
void DragAndDropInputHandler::Disable(GameContext&) {
    _gridsBuilder = nullptr;
}

FocusChange DragAndDropInputHandler::Handle(const InputEvent& event) {
    if (event.Focus == InputFocus::NotFocused) return FocusChange::KeepFocus;
    if (event.EventType == PointerEvent::BeginDrag) {
        _selected = event.InputItem;
        return FocusChange::TakeFocus;
    }
    // From here on only the dragged key counts, and only once the focus has been taken.
    if (event.Focus == InputFocus::None || !_selected || event.InputItem != _selected) {
        return FocusChange::KeepFocus;
    }
    switch (event.EventType) {
        case PointerEvent::EndDrag:
            Drop(event);
            return FocusChange::LoseFocus;
        case PointerEvent::Drag:
            Move(event);
            return FocusChange::TakeFocus;
        // Leaving the key shows the ghost without waiting for the next Drag.
        case PointerEvent::PointerExit:
            EnableGhost(event);
            return FocusChange::TakeFocus;
        default:
            return FocusChange::KeepFocus;
    }
}

FocusChange DragAndDropInputHandler::Tick() {
    return _selected && !_selected->IsActive() ? FocusChange::LoseFocus : FocusChange::KeepFocus;
}

// Also ends a drag that never reached Drop, such as one whose key went away.
void DragAndDropInputHandler::OnLostFocus() {
    _selected = nullptr;
    _ghostEnabled = false;
    _inputPanel.Ghost().SetActive(false);
}

void DragAndDropInputHandler::EnableGhost(const InputEvent& event) {
    _ghostEnabled = true;
    const ui::ThemePlace& place = _config.StateSettings(event.GameState->IsNote).GhostTheme;
    InputItemGridView& ghost = _inputPanel.Ghost();
    ghost.Init(event.InputItem->Symbol, _themesManager.GetValue<Color>(place));
    ghost.SetActive(true);
    // The text stands off from the ghost's own place by the configured offset, and this shifted
    // place is what FindCellBelowGhost reads.
    ghost.TextTransform().SetLocalPosition({0, _config.DraggedItemUIOffset()});
    ghost.GetNode().SetPosition(event.EventData.worldPosition);
}

void DragAndDropInputHandler::Move(const InputEvent& event) {
    const Node& key = event.InputItem->GetNode();
    const Vector2 pointer = event.EventData.worldPosition;
    // While the pointer is still over its key, the ghost stays hidden.
    if (!_ghostEnabled && !key.LocalRect().Contains(key.ToLocal(pointer))) EnableGhost(event);
    _inputPanel.Ghost().GetNode().SetPosition(pointer);
    LevelCell* cell = FindCellBelowGhost(*event.GameState);
    if (cell && cell != event.GameState->LevelInfo().Selected()) _selectionService.Highlight(cell);
}

void DragAndDropInputHandler::Drop(const InputEvent& event) {
    _selected = nullptr;
    InputItemGridView& ghost = _inputPanel.Ghost();
    ghost.SetActive(false);
    ghost.GetNode().SetPosition(event.EventData.worldPosition);
    GameState& gameState = *event.GameState;
    LevelCell* cell = FindCellBelowGhost(gameState);
    // Only the selected cell takes the digit; a release anywhere else changes nothing.
    if (!cell || cell != gameState.LevelInfo().Selected()) return;
    // The symbol is used as a bit mask, so & can look for it in the set of notes.
    const int symbol = event.InputItem->Symbol;
    // Dropping a digit on a cell that already shows it as a note does not remove the note.
    const bool showsNote = cell->SymbolInfo().IsEmpty() && (cell->SymbolInfo().NoteSet() & symbol) != 0;
    if (gameState.IsNote && showsNote) return;
    gameState.UpdateItemGrid(cell, symbol, nullptr, true);
}

LevelCell* DragAndDropInputHandler::FindCellBelowGhost(GameState& gameState) const {
    // Without a board there is no target, and a drop enters nothing.
    if (!_gridsBuilder) return nullptr;
    const Vector2 place = _inputPanel.Ghost().TextTransform().Position();
    // An enlarged board goes on outside its frame, where nobody sees it.
    const Node& frame = _gridsBuilder->View();
    if (!frame.LocalRect().Contains(frame.ToLocal(place))) return nullptr;
    const CellAdapter* cell = _gridsBuilder->GetCellAtPosition(place, gameState.LevelInfo().ActiveGridData());
    return cell ? &cell->Data : nullptr;
}

}  // namespace game
