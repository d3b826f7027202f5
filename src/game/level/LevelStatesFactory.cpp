/*
 * Resolves a state in two steps: from its interface to the registered class, then to that class's
 * cached object.
 */
#include "game/level/LevelStatesFactory.h"

namespace game {

core::IState* LevelStatesFactory::GetState(const std::type_index& type) {
    const StateClass& stateClass = _classes.at(type);
    // The key is the class, not the state; a first lookup inserts null, which the next line fills.
    std::shared_ptr<core::IState>& state = _states[stateClass.type];
    if (!state) state = stateClass.make(_instantiator);
    return state.get();
}

}  // namespace game
