#pragma once

#include "core/states/StateMachine.h"
#include "engine/async/Task.h"
#include "engine/container/Container.h"

namespace core {
class GameStateMachine;
class IAppLoadedListener;
class IEventMachineRunner;
class Loader;
}  // namespace core

namespace app {

// Tells all listeners that the game is loaded. A failure in one of them does not keep the player out.
class LoadGameState final : public engine::Owner, public core::IEnterState {
public:
    LoadGameState(core::GameStateMachine& stateMachine, core::Loader& loader,
                  core::IEventMachineRunner& eventMachineRunner,
                  const engine::All<core::IAppLoadedListener>& appLoadedListeners);

    void Enter() override { Start(LoadAsync()); }
    void Exit() override {}

private:
    engine::Task<> LoadAsync();

    core::GameStateMachine& _stateMachine;
    core::Loader& _loader;
    core::IEventMachineRunner& _eventMachineRunner;
    std::vector<core::IAppLoadedListener*> _appLoadedListeners;  // in reverse binding order
};

}  // namespace app
