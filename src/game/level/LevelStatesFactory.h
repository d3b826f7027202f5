#pragma once

#include <memory>
#include <typeindex>
#include <unordered_map>

#include "core/states/StateMachine.h"
#include "engine/container/Container.h"

namespace game {

// The class that plays a state.
struct StateClass {
    std::type_index type;
    std::shared_ptr<core::IState> (*make)(engine::Container& container);

    template <class T>
    static StateClass Of() {
        return {typeid(T), [](engine::Container& container) -> std::shared_ptr<core::IState> {
                    return std::shared_ptr<T>(container.Create<T>());
                }};
    }
};

// Makes the states of one level, each at its first use, with the services of that level. Two states that are
// played by one class share its object.
class LevelStatesFactory final : public core::IStateFactory {
public:
    explicit LevelStatesFactory(engine::Container& instantiator) : _instantiator(instantiator) {}

    using core::IStateFactory::GetState;

    void RegisterState(std::type_index state, StateClass stateClass) {
        _classes.insert_or_assign(state, stateClass);
    }

private:
    // Throws for a state that no class plays.
    core::IState* GetState(const std::type_index& type) override;

    engine::Container& _instantiator;
    std::unordered_map<std::type_index, StateClass> _classes;
    std::unordered_map<std::type_index, std::shared_ptr<core::IState>> _states;
};

}  // namespace game
