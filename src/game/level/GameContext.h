#pragma once

#include <optional>

#include "engine/base/Owner.h"
#include "game/level/GameServices.h"
#include "game/level/LevelStates.h"
#include "game/level/LevelStatesFactory.h"

namespace model {
class LevelInfo;
}

namespace game {

class FeatureFlagsContainer;
class GameState;
class IGameScreen;
class IGameStatistics;

// A kind of state in which a routine works.
struct StateKind {
    std::type_index type;
    bool (*includes)(core::IState& state);

    template <class T>
    static StateKind Of() {
        return {typeid(T), [](core::IState& state) { return dynamic_cast<T*>(&state) != nullptr; }};
    }
};

// One level in play with all that serves it: its rules, states, services, routines and listeners. A failure
// of one of them is logged and does not keep the others from their work.
class GameContext final : public engine::Owner {
public:
    GameContext(GameState& gameState, IGameScreen& gameScreen, IGameScreenBuilder& screenBuilder,
                IGameSaver& saver, IGameStatistics& statistics, FeatureFlagsContainer& featureFlags,
                engine::Container& container, const engine::All<IGameService>& services,
                const engine::All<IGameInitializedListener>& initializationListeners,
                const engine::All<IGameStartedListener>& startListeners,
                const engine::All<IGameStoppedListener>& stopListeners,
                const engine::All<IGameCompletedListener>& completionListeners);

    game::GameState& GameState;
    IGameScreen& GameScreen;
    IGameScreenBuilder& ScreenBuilder;
    IGameStatistics& Statistics;
    FeatureFlagsContainer& FeatureFlags;

    model::LevelInfo& LevelInfo() const;

    void RegisterState(std::type_index state, StateClass stateClass) {
        _levelStatesFactory->RegisterState(state, stateClass);
    }
    void AddRoutine(std::shared_ptr<ILevelRoutine> routine, std::vector<StateKind> states);

    // Enables all services and begins with the init state.
    void Enter();
    template <class T>
    void Enter() {
        ChangeState<T>(*this);
    }
    template <class T, class Value>
    void Enter(Value&& value) {
        _exited = false;
        ChangeState<T>(Payload<Value>{*this, std::forward<Value>(value)});
    }
    // Ends the current state, tells the stop listeners and disables everything. Later calls do nothing.
    void Exit();
    bool HasExited() const { return _exited; }

    void Initialized();
    void Started();
    void Stopped();
    void Completed(bool win);

    void AddListener(IGameInitializedListener& listener) { _initializationListeners.push_back(&listener); }
    void AddListener(IGameStartedListener& listener) { _startListeners.push_back(&listener); }
    void AddListener(IGameStoppedListener& listener) { _stopListeners.push_back(&listener); }
    void AddListener(IGameCompletedListener& listener) { _completionListeners.push_back(&listener); }
    void RemoveListener(IGameInitializedListener& listener) {
        std::erase(_initializationListeners, &listener);
    }
    void RemoveListener(IGameStartedListener& listener) { std::erase(_startListeners, &listener); }
    void RemoveListener(IGameStoppedListener& listener) { std::erase(_stopListeners, &listener); }
    void RemoveListener(IGameCompletedListener& listener) { std::erase(_completionListeners, &listener); }

    // Returns the first service or routine that is a T, or null.
    template <class T>
    T* GetService() const {
        return Find<T>(_services, _foundServices);
    }
    template <class T>
    T* GetRoutine() const {
        return Find<T>(_routines, _foundRoutines);
    }

    // Returns true if the level is won, false if it is lost, and nothing while it is undecided.
    std::optional<bool> GetResult() const { return _result; }
    void SetResult(std::optional<bool> result) { _result = result; }
    bool IsCompleted() const { return _result.has_value(); }

    void Save();
    void ClearSave();

private:
    struct Routine {
        std::shared_ptr<ILevelRoutine> routine;
        std::vector<StateKind> states;

        bool IsNeededIn(core::IState& state) const;
        ILevelRoutine* Get() const { return routine.get(); }
        operator IGameService*() const { return routine.get(); }
    };
    using Found = std::unordered_map<std::type_index, void*>;

    template <class T, class List>
    static T* Find(const List& list, Found& found) {
        void*& answer = found[typeid(T)];
        for (auto i = list.begin(); i != list.end() && !answer; ++i) {
            answer = dynamic_cast<T*>(static_cast<IGameService*>(*i));
        }
        return static_cast<T*>(answer);
    }

    // States nest: the init state enters the next one before it returns, and only then are its own routines
    // enabled. They stay so until the next change, which is how the header is filled.
    template <class T, class Argument>
    void ChangeState(Argument&& argument) {
        core::IState& state = *_levelStatesFactory->GetState<T>();
        DisableRoutinesOtherThanFor(state);
        _stateMachine.Enter<T>(std::forward<Argument>(argument));
        if (!_exited) EnableRoutinesFor(state);
    }
    void DisableRoutinesOtherThanFor(core::IState& state);
    void EnableRoutinesFor(core::IState& state);
    void Enable(ILevelRoutine& routine);

    IGameSaver& _saver;
    LevelStatesFactory* _levelStatesFactory;
    core::StateMachine _stateMachine;
    std::vector<IGameInitializedListener*> _initializationListeners;
    std::vector<IGameStartedListener*> _startListeners;
    std::vector<IGameStoppedListener*> _stopListeners;
    std::vector<IGameCompletedListener*> _completionListeners;
    std::vector<IGameService*> _services;
    std::vector<Routine> _routines;
    std::vector<ILevelRoutine*> _activeRoutines;  // in the order in which they were enabled
    mutable Found _foundServices;
    mutable Found _foundRoutines;
    bool _exited = false;
    std::optional<bool> _result;
};

}  // namespace game
