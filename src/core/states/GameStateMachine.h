#pragma once

#include "core/states/StateMachine.h"

namespace core {

// The steps of the game from its first frame to the first screen. Each scene has one of its own.
class GameStateMachine final : public StateMachine {
public:
    GameStateMachine() : StateMachine(std::make_unique<StatesContainer>()) {}

    void SetStates(std::vector<std::shared_ptr<IState>> states) {
        static_cast<StatesContainer&>(Factory()).SetStates(std::move(states));
    }
};

}  // namespace core
