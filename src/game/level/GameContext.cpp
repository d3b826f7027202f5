/*
 * Runs one level in play: its state decides which routines are active, and listeners hear of its
 * beginning and end. Enter switches on the services and then the init state. A state change first
 * disables the routines that the new state does not need, then enters it, then enables the missing
 * ones unless the level was exited meanwhile. Exit takes all this down, services last. Calls to
 * services, routines and listeners go through OrLog, so one that throws does not stop the rest.
 */
#include "game/level/GameContext.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "game/level/GameState.h"

namespace game {

using namespace engine;

namespace {

template <class Action>
void OrLog(const Action& action) {
    try {
        action();
    } catch (...) {
        LogException(std::current_exception(), "a part of the level failed");
    }
}

template <class Listener, class Action>
void Tell(const std::vector<Listener*>& listeners, const Action& action) {
    for (Listener* listener : listeners) {
        // Each listener has its own OrLog, since one around the loop would skip all those after
        // the first failure.
        OrLog([&] { action(*listener); });
    }
}

}  // namespace

// The state machine owns the factory, and the raw pointer stays for registering and fetching
// states. It has to be declared before the state machine, which is initialized from it.
GameContext::GameContext(game::GameState& gameState, IGameScreen& gameScreen,
                         IGameScreenBuilder& screenBuilder, IGameSaver& saver, IGameStatistics& statistics,
                         FeatureFlagsContainer& featureFlags, Container& container,
                         const All<IGameService>& services,
                         const All<IGameInitializedListener>& initializationListeners,
                         const All<IGameStartedListener>& startListeners,
                         const All<IGameStoppedListener>& stopListeners,
                         const All<IGameCompletedListener>& completionListeners)
    : GameState(gameState),
      GameScreen(gameScreen),
      ScreenBuilder(screenBuilder),
      Statistics(statistics),
      FeatureFlags(featureFlags),
      _saver(saver),
      _levelStatesFactory(new LevelStatesFactory(container)),
      _stateMachine(std::unique_ptr<core::IStateFactory>(_levelStatesFactory)),
      _initializationListeners(initializationListeners),
      _startListeners(startListeners),
      _stopListeners(stopListeners),
      _completionListeners(completionListeners),
      _services(services) {}

model::LevelInfo& GameContext::LevelInfo() const {
    return GameState.LevelInfo();
}

bool GameContext::Routine::IsNeededIn(core::IState& state) const {
    return std::ranges::any_of(states, [&](const StateKind& kind) { return kind.includes(state); });
}

void GameContext::Enable(ILevelRoutine& routine) {
    // Noted as active before the call, so that a routine whose Enable throws halfway is still
    // disabled later.
    _activeRoutines.push_back(&routine);
    OrLog([&] { routine.Enable(*this); });
}

void GameContext::AddRoutine(std::shared_ptr<ILevelRoutine> routine, std::vector<StateKind> states) {
    const Routine& added = _routines.emplace_back(std::move(routine), std::move(states));
    core::IState* state = _stateMachine.CurrentState();
    if (state && added.IsNeededIn(*state)) Enable(*added.routine);
}

void GameContext::DisableRoutinesOtherThanFor(core::IState& state) {
    // Going backwards keeps the unvisited indices valid while erasing: of three routines with only
    // the middle one needed, index 2 goes, 1 stays and 0 goes.
    for (std::size_t i = _activeRoutines.size(); i-- > 0;) {
        ILevelRoutine* routine = _activeRoutines[i];
        // The search cannot fail, because active routines come from _routines, from which nothing
        // is removed.
        if (std::ranges::find(_routines, routine, &Routine::Get)->IsNeededIn(state)) continue;
        OrLog([&] { routine->Disable(*this); });
        _activeRoutines.erase(_activeRoutines.begin() + static_cast<std::ptrdiff_t>(i));
    }
}

void GameContext::EnableRoutinesFor(core::IState& state) {
    for (const Routine& routine : _routines) {
        const bool isActive = std::ranges::find(_activeRoutines, routine.Get()) != _activeRoutines.end();
        if (!isActive && routine.IsNeededIn(state)) Enable(*routine.routine);
    }
}

void GameContext::Enter() {
    _exited = false;
    for (IGameService* service : _services) {
        OrLog([&] { service->Enable(*this); });
    }
    Enter<IInitLevelState>();
}

void GameContext::Exit() {
    // Set before the rest, so that an Exit called again from a state, listener or routine below
    // returns at once.
    if (std::exchange(_exited, true)) return;
    _stateMachine.Exit();
    Stopped();
    for (ILevelRoutine* routine : std::exchange(_activeRoutines, {})) {
        OrLog([&] { routine->Disable(*this); });
    }
    for (IGameService* service : _services) {
        OrLog([&] { service->Disable(*this); });
    }
}

void GameContext::Initialized() {
    if (_exited) return;
    Tell(_initializationListeners, [&](auto& listener) { listener.OnGameInitialized(GameState); });
}

void GameContext::Started() {
    if (_exited) return;
    Tell(_startListeners, [&](auto& listener) { listener.OnGameStarted(GameState); });
}

void GameContext::Stopped() {
    // There is no check of _exited here, since Exit has already set it when it calls this.
    Tell(_stopListeners, [&](auto& listener) { listener.OnGameStopped(GameState); });
}

void GameContext::Completed(bool win) {
    Tell(_completionListeners, [&](auto& listener) { listener.OnGameCompleted(GameState, win); });
}

void GameContext::Save() {
    _saver.Save(GameState.SharedLevelInfo());
}
void GameContext::ClearSave() {
    _saver.Clear(GameState.SharedLevelInfo());
}

}  // namespace game
