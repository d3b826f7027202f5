/*
 * Enters the symbol of a clicked key into the selected cell. Without a selected cell the click
 * does nothing, and the focus is neither taken nor given up.
 */
#include "game/input/DefaultInputHandler.h"

#include "game/level/GameState.h"
#include "game/panel/InputItemView.h"

namespace game {

FocusChange DefaultInputHandler::Handle(const InputEvent& event) {
    if (event.Focus == InputFocus::NotFocused || event.EventType != engine::PointerEvent::PointerClick) {
        return FocusChange::KeepFocus;
    }
    if (model::LevelCell* selected = event.GameState->LevelInfo().Selected()) {
        event.GameState->UpdateItemGrid(selected, event.InputItem->Symbol, nullptr, true);
    }
    return FocusChange::KeepFocus;
}

}  // namespace game
