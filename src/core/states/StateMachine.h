#pragma once

#include <memory>
#include <typeindex>
#include <unordered_map>
#include <utility>
#include <vector>

namespace core {

class IState {
public:
    virtual ~IState() = default;
    virtual void Exit() = 0;
};

class IEnterState : public virtual IState {
public:
    virtual void Enter() = 0;
};

template <class Payload>
class IEnterStateT : public virtual IState {
public:
    virtual void Enter(Payload payload) = 0;
};

// Hands out states by their class.
class IStateFactory {
public:
    virtual ~IStateFactory() = default;
    template <class S>
    S* GetState() {
        return dynamic_cast<S*>(GetState(typeid(S)));
    }

protected:
    virtual IState* GetState(const std::type_index& type) = 0;
};

// States made beforehand, one of each class.
class StatesContainer final : public IStateFactory {
public:
    // Replaces all states. Two states of one class throw `std::invalid_argument`.
    void SetStates(std::vector<std::shared_ptr<IState>> states);

private:
    IState* GetState(const std::type_index& type) override;

    std::unordered_map<std::type_index, std::shared_ptr<IState>> _states;
};

// A machine that is in one state at a time. Entering a state that the factory does not have changes nothing.
class StateMachine {
public:
    explicit StateMachine(std::unique_ptr<IStateFactory> factory) : _factory(std::move(factory)) {}
    virtual ~StateMachine() = default;

    IState* CurrentState() const { return _currentState; }

    template <class S>
    void Enter() {
        if (S* state = Change<S>()) state->Enter();
    }
    template <class S, class Payload>
    void Enter(Payload&& payload) {
        if (S* state = Change<S>()) state->Enter(std::forward<Payload>(payload));
    }
    void Exit();

protected:
    IStateFactory& Factory() { return *_factory; }

private:
    template <class S>
    S* Change() {
        S* state = _factory->GetState<S>();
        if (!state) return nullptr;
        Exit();
        _currentState = state;
        return state;
    }

    std::unique_ptr<IStateFactory> _factory;
    IState* _currentState = nullptr;
};

}  // namespace core
