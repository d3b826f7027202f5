/*
 * Collects the parts of a recipe in ordered lists and later applies them to a level.
 * InstallBindings has to run before FillContext, because the routines are created there and may
 * need the services bound by the first call.
 */
#include "game/modes/GameContextSettings.h"

#include <algorithm>
#include <stdexcept>

namespace game {

using namespace engine;

// Repeats are kept in order, so the context is given the later class last. That lets a mode
// replace a state of the default recipe in a factory that overwrites, as LevelStatesFactory does.
GameContextSettings& GameContextSettings::SetState(std::type_index state, StateClass stateClass) {
    _states.emplace_back(state, stateClass);
    return *this;
}

// A routine has one entry with a list of states: adding it for play and then for pause gives one
// object that works in both.
GameContextSettings& GameContextSettings::AddRoutine(std::type_index type, RoutineMaker make,
                                                     StateKind state) {
    auto found = std::ranges::find(_routines, type, &Routine::type);
    // The insertion may move the vector's storage, so the iterator is taken anew from its result.
    if (found == _routines.end()) found = _routines.insert(found, {type, make, {}});
    if (std::ranges::find(found->states, state.type, &StateKind::type) == found->states.end()) {
        found->states.push_back(state);
    }
    return *this;
}

// A null state removes the routine altogether. Otherwise only that state goes, and the entry with
// it once no state is left: play and pause without play leaves pause. A routine added for all
// states holds core::IState instead, so naming a single state doesn't touch it.
GameContextSettings& GameContextSettings::RemoveRoutine(std::type_index type, const std::type_info* state) {
    std::erase_if(_routines, [&](Routine& routine) {
        if (routine.type != type) return false;
        if (state) std::erase_if(routine.states, [&](const StateKind& kind) { return kind.type == *state; });
        return !state || routine.states.empty();
    });
    return *this;
}

// The first registration wins; a repeat is ignored, even if it names other interfaces.
GameContextSettings& GameContextSettings::AddService(std::type_index type,
                                                     void (*bind)(Container& container)) {
    if (std::ranges::find(_services, type, &Service::type) == _services.end())
        _services.push_back({type, bind});
    return *this;
}

void GameContextSettings::InstallBindings(Container& container, const model::LevelInfo& level) const {
    // This check comes before any binding, so a recipe that fails it leaves the container as it
    // was.
    if (!_screenBuilder || !_saver) throw std::logic_error("a game mode needs a screen builder and a saver");
    _screenBuilder(container, level);
    _saver(container, level);
    _statistics(container, level);
    for (const Service& service : _services) service.bind(container);
}

// States are only registered here and made on demand, while each routine is created at once, in
// the order in which it was added.
void GameContextSettings::FillContext(Container& container, GameContext& context) const {
    for (const auto& [state, stateClass] : _states) context.RegisterState(state, stateClass);
    for (const Routine& routine : _routines) context.AddRoutine(routine.make(container), routine.states);
}

}  // namespace game
