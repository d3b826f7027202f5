#pragma once

#include <vector>

#include "engine/async/Cancellation.h"
#include "engine/async/Task.h"
#include "engine/container/Container.h"
#include "game/input/IInputHandler.h"
#include "game/level/GameServices.h"

namespace game {

class InputPanelView;

// Hands what fingers do to the number panel to the input handlers, in the frame after, and keeps which of
// them has the focus. So no rule of the game runs inside the dispatch of pointers.
class InputManager final : public IGameStartedListener, public IGameStoppedListener, public engine::Owner {
public:
    InputManager(const engine::All<IInputHandler>& handlers, InputPanelView& inputPanel)
        : _handlers(handlers), _inputPanel(inputPanel) {}

    void OnGameStarted(GameState& gameState) override;
    void OnGameStopped(GameState& gameState) override;

private:
    void OnPointerEvent(engine::PointerEvent kind, const engine::PointerData& pointer, InputItemView& item);
    engine::Task<> Run(engine::CancellationToken token);
    void HandleQueue();
    void Handle(InputEvent event);
    void Tick();
    void ChangeFocus(IInputHandler& handler, FocusChange change);

    engine::All<IInputHandler> _handlers;
    InputPanelView& _inputPanel;
    std::vector<InputEvent> _eventQueue;
    GameState* _gameState = nullptr;
    IInputHandler* _currentHandler = nullptr;
    engine::CancellationSource _cts;
};

}  // namespace game
