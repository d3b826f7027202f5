/*
 * Files states under their run-time class and leaves the current one on request.
 */
#include "core/states/StateMachine.h"

#include <stdexcept>

namespace core {

void StatesContainer::SetStates(std::vector<std::shared_ptr<IState>> states) {
    std::unordered_map<std::type_index, std::shared_ptr<IState>> byType;
    for (auto& state : states) {
        const IState& object = *state;
        // If the class is taken, try_emplace does not move the pointer, so the object still exists
        // for the message below.
        if (!byType.try_emplace(typeid(object), std::move(state)).second) {
            throw std::invalid_argument(std::string("two states of one class: ") + typeid(object).name());
        }
    }
    // Replaced only at the end, so a throw leaves the old states in place.
    _states = std::move(byType);
}

IState* StatesContainer::GetState(const std::type_index& type) {
    const auto found = _states.find(type);
    return found == _states.end() ? nullptr : found->second.get();
}

void StateMachine::Exit() {
    // Cleared before the call, so a state that calls back into Exit is not left twice.
    if (_currentState) std::exchange(_currentState, nullptr)->Exit();
}

}  // namespace core
