#pragma once

#include "core/states/StateMachine.h"
#include "engine/async/Task.h"
#include "engine/container/Container.h"

namespace events {
class IEventMachineRunner;
}

namespace core {

class GameStateMachine;
class IAppLoadedListener;
class Loader;

// Tells everybody that the game is loaded. What fails in one of them does not keep the player out.
class LoadGameState final : public engine::Owner, public IEnterState {
public:
    LoadGameState(GameStateMachine& stateMachine, Loader& loader,
                  events::IEventMachineRunner& eventMachineRunner,
                  const engine::All<IAppLoadedListener>& appLoadedListeners);

    void Enter() override { Start(LoadAsync()); }
    void Exit() override {}

private:
    engine::Task<> LoadAsync();

    GameStateMachine& _stateMachine;
    Loader& _loader;
    events::IEventMachineRunner& _eventMachineRunner;
    std::vector<IAppLoadedListener*> _appLoadedListeners;  // the last one that was bound first
};

}  // namespace core
