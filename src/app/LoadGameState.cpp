/*
 * Loads the game, tells the listeners, starts the event machine and then enters the play state,
 * strictly in this order.
 */
#include "app/LoadGameState.h"

#include "app/PlayState.h"
#include "core/eventmachine/IEventMachineRunner.h"
#include "core/lifecycle/AppListeners.h"
#include "core/loading/Loader.h"
#include "core/states/GameStateMachine.h"
#include "engine/base/Log.h"

namespace app {

using namespace core;
using namespace engine;

LoadGameState::LoadGameState(GameStateMachine& stateMachine, Loader& loader,
                             IEventMachineRunner& eventMachineRunner,
                             const All<IAppLoadedListener>& appLoadedListeners)
    : _stateMachine(stateMachine),
      _loader(loader),
      _eventMachineRunner(eventMachineRunner),
      _appLoadedListeners(appLoadedListeners.rbegin(), appLoadedListeners.rend()) {}

Task<> LoadGameState::LoadAsync() {
    co_await _loader.Load();
    LogInfo("[Loading] App loaded");
    // Each step has its own catch, so one that throws is logged and the following listeners, the
    // event machine and the change of state still get their turn.
    const auto run = [](const auto& step) {
        try {
            step();
        } catch (...) {
            LogException(std::current_exception(), "a feature could not start");
        }
    };
    for (IAppLoadedListener* listener : _appLoadedListeners) run([&] { listener->OnAppLoaded(); });
    run([&] { _eventMachineRunner.Init(); });
    _stateMachine.Enter<PlayState>();
}

}  // namespace app
