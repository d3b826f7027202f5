#pragma once

#include "engine/ui/PointerHandlers.h"

namespace game {

class GameState;
class InputItemView;

// What a handler learns of the input focus.
enum class InputFocus { None, Focused, NotFocused };

// What a handler wants to happen to the input focus.
enum class FocusChange { KeepFocus, TakeFocus, LoseFocus };

// What a finger did to a key of the number panel.
struct InputEvent {
    InputFocus Focus = InputFocus::None;
    engine::PointerEvent EventType;
    engine::PointerData EventData;
    engine::Ref<InputItemView> InputItem;
    game::GameState* GameState;
};

// One way to enter digits: tap a cell and then a key, drag a key onto a cell, or choose a digit first. All of
// them hear every event; the one that holds the focus is not disturbed by the others.
class IInputHandler {
public:
    virtual ~IInputHandler() = default;
    virtual FocusChange Handle(const InputEvent& event) = 0;
    // This is called in each frame.
    virtual FocusChange Tick() { return FocusChange::KeepFocus; }
    // This is also called when the level stops.
    virtual void OnLostFocus() {}
};

}  // namespace game
