/*
 * Collects pointer events from the keys of the number panel while a level runs, and once per frame
 * passes each to the handlers in turn, then ticks them. The answers of the handlers move the
 * focus, which at most one of them holds. Stopping the level unsubscribes the keys, cancels the
 * frame loop and empties the queue.
 */
#include "game/input/InputManager.h"

#include "engine/async/Waits.h"
#include "engine/base/Log.h"
#include "game/panel/InputItemView.h"
#include "game/panel/InputPanelView.h"

namespace game {

using namespace engine;

void InputManager::OnGameStarted(GameState& gameState) {
    // A start without a stop first ends the previous level, so its loop does not run on beside the
    // new one.
    if (_gameState) OnGameStopped(*_gameState);
    _gameState = &gameState;
    for (const Ref<InputItemView>& item : _inputPanel.Inputs()) {
        item->PointerEvent.Subscribe(this, &InputManager::OnPointerEvent);
    }
    _cts = CancellationSource();
    Start(Run(_cts.Token()));
}

void InputManager::OnGameStopped(GameState&) {
    for (const Ref<InputItemView>& item : _inputPanel.Inputs()) item->PointerEvent.Unsubscribe(this);
    for (IInputHandler* handler : _handlers) handler->OnLostFocus();
    _cts.Cancel();
    _eventQueue.clear();
    _currentHandler = nullptr;
    _gameState = nullptr;
}

void InputManager::OnPointerEvent(PointerEvent kind, const PointerData& pointer, InputItemView& item) {
    _eventQueue.push_back({InputFocus::None, kind, pointer, &item, _gameState});
}

Task<> InputManager::Run(CancellationToken token) {
    while (true) {
        co_await NextFrame({.token = token});
        HandleQueue();
        // An event just handled may have stopped the level and cancelled this loop.
        if (!token.IsCancelled()) Tick();
    }
}

// An event may stop the level, which empties the queue.
void InputManager::HandleQueue() {
    // The index and the size read anew on each pass stay valid when a handler clears the queue or
    // events are added.
    for (std::size_t i = 0; i < _eventQueue.size(); ++i) {
        try {
            Handle(_eventQueue[i]);
        } catch (...) {
            LogException(std::current_exception(), "a touch on the number panel failed");
        }
    }
    _eventQueue.clear();
}

void InputManager::Handle(InputEvent event) {
    for (IInputHandler* handler : _handlers) {
        // This is checked before each handler, because the one before may have stopped the level.
        if (!event.InputItem || event.GameState != _gameState) return;
        // The focus is worked out per handler: if the first takes it, the second already sees
        // NotFocused for the same event.
        event.Focus = !_currentHandler             ? InputFocus::None
                      : _currentHandler == handler ? InputFocus::Focused
                                                   : InputFocus::NotFocused;
        ChangeFocus(*handler, handler->Handle(event));
    }
}

void InputManager::Tick() {
    for (IInputHandler* handler : _handlers) ChangeFocus(*handler, handler->Tick());
}

void InputManager::ChangeFocus(IInputHandler& handler, FocusChange change) {
    // The handler may just have ended the level.
    if (change == FocusChange::KeepFocus || !_gameState) return;
    IInputHandler* next = change == FocusChange::TakeFocus ? &handler : nullptr;
    IInputHandler* previous = std::exchange(_currentHandler, next);
    // A handler that takes the focus it already holds is not told that it lost it.
    if (previous && previous != next) previous->OnLostFocus();
}

}  // namespace game
