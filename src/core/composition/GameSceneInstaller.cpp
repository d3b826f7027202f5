/*
 * Prepares the state machine of the game scene and starts it in `LoadGameState`. `InstallBindings`
 * has to run before `Initialize`, which uses the container stored there.
 */
#include "core/composition/GameSceneInstaller.h"

#include "core/states/GameStateMachine.h"
#include "core/states/LoadGameState.h"
#include "core/states/PlayState.h"

namespace core {

void GameSceneInstaller::InstallBindings(engine::Container& container) {
    _container = &container;
    container.Bind<GameStateMachine>();
    container.BindInstance(*this);
}

void GameSceneInstaller::Initialize() {
    auto& machine = _container->Resolve<GameStateMachine>();
    // The machine gets its states before it is told to enter one of them.
    machine.SetStates({_container->Create<PlayState>(), _container->Create<LoadGameState>()});
    machine.Enter<LoadGameState>();
}

}  // namespace core
