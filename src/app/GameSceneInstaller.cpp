/*
 * Sets up the state machine of the game scene and enters its loading state. InstallBindings has to
 * run first, since Initialize creates the states from the container it keeps.
 */
#include "app/GameSceneInstaller.h"

#include "app/LoadGameState.h"
#include "app/PlayState.h"
#include "core/states/GameStateMachine.h"

namespace app {

using namespace core;

void GameSceneInstaller::InstallBindings(engine::Container& container) {
    _container = &container;
    container.Bind<GameStateMachine>();
    container.BindInstance(*this);
}

void GameSceneInstaller::Initialize() {
    auto& machine = _container->Resolve<GameStateMachine>();
    machine.SetStates({_container->Create<PlayState>(), _container->Create<LoadGameState>()});
    machine.Enter<LoadGameState>();
}

}  // namespace app
