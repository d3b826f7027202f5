/*
 * Picks the runner for an event from a list of creators, each kept with the class it was
 * registered for.
 */
#include "core/eventmachine/EventRunnerFactory.h"

#include <algorithm>

#include "core/eventmachine/TimedEventRunner.h"
#include "engine/base/ErrorText.h"

namespace core {

EventRunnerFactory::EventRunnerFactory() {
    RegisterRunner<ITimedEvent>([](std::shared_ptr<ITimedEvent> event) -> Runner {
        return engine::MakeOwned<TimedEventRunner<ITimedEvent>>(std::move(event));
    });
}

void EventRunnerFactory::Register(EventClass type, Creator create) {
    const auto known = std::ranges::find(_registrations, type, &Registration::type);
    if (known != _registrations.end()) {
        // Replaced in place, so the class keeps its position in the order that `CreateFor`
        // searches.
        known->create = std::move(create);
    } else {
        _registrations.push_back({type, std::move(create)});
    }
}

IEventRunnerFactory::Runner EventRunnerFactory::CreateFor(const std::shared_ptr<IEvent>& event) const {
    const IEvent& record = *event;
    for (const auto& [type, create] : _registrations) {
        if (type.IsExactClassOf(record)) return create(event);
    }
    // The first match in order of registration wins, and `ITimedEvent` comes first from the
    // constructor. A timed class derived from a registered `BattleEvent`, but not registered
    // itself, therefore gets the plain `TimedEventRunner`.
    for (const auto& [type, create] : _registrations) {
        if (type.Includes(record)) return create(event);
    }
    throw std::logic_error("No runner registered for event type " + engine::ReadableName(typeid(record)));
}

}  // namespace core
