/*
 * Gives the loading scene a state machine with a single state and enters it with the load screen.
 * Initialize relies on the container that InstallBindings keeps.
 */
#include "app/LoadingSceneInstaller.h"

#include "core/states/GameStateMachine.h"
#include "core/states/LoadFromLoadingSceneState.h"

namespace app {

using namespace core;

void LoadingSceneInstaller::InstallBindings(engine::Container& container) {
    _container = &container;
    container.Bind<GameStateMachine>();
    container.BindInstance(*this);
}

void LoadingSceneInstaller::Initialize() {
    auto& machine = _container->Resolve<GameStateMachine>();
    machine.SetStates({_container->Create<LoadFromLoadingSceneState>()});
    machine.Enter<LoadFromLoadingSceneState>(*_loadScreen);
}

}  // namespace app
