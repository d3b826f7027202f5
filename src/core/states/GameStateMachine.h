#pragma once

#include "core/states/StateMachine.h"

namespace core {

// The steps of the game from its first frame to the first screen. Each scene has one of its own.
class GameStateMachine final : public StateMachine {
public:
    GameStateMachine() : GameStateMachine(std::make_unique<StatesContainer>()) {}

    void SetStates(std::vector<std::shared_ptr<IState>> states) { _states.SetStates(std::move(states)); }

private:
    explicit GameStateMachine(std::unique_ptr<StatesContainer> states)
        : GameStateMachine(*states, std::move(states)) {}
    GameStateMachine(StatesContainer& states, std::unique_ptr<IStateFactory> factory)
        : StateMachine(std::move(factory)), _states(states) {}

    StatesContainer& _states;
};

}  // namespace core
