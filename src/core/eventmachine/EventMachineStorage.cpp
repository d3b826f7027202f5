/*
 * Turns the list of events into one JSON text and back, and keeps the parsed list until the next
 * `Save`.
 */
#include "core/eventmachine/EventMachineStorage.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/data/json/RecordJson.h"

namespace core {

SerializedEvent EventMachineState::GetSerializedEvent(std::string_view name) const {
    const auto found = std::ranges::find(Events, name, &SerializedEvent::Name);
    // An empty name gets an empty entry even if a stored event has no name.
    return name.empty() || found == Events.end() ? SerializedEvent() : *found;
}

EventMachineState EventMachineStorage::Load() {
    if (!_cached && HasValue()) _cached = Deserialize(GetState());
    return _cached.value_or(EventMachineState::Default());
}

void EventMachineStorage::Save(const EventMachineState& state) {
    _text.SetValue(engine::RecordToJson(state));
    // Without this, the next `Load` would return the list from before this save.
    _cached.reset();
}

std::optional<EventMachineState> EventMachineStorage::TryDeserialize(std::string_view text) {
    try {
        return engine::RecordFromJson<EventMachineState>(text);
    } catch (const std::exception& error) {
        engine::LogException(error, "the list of events is damaged");
        return std::nullopt;
    }
}

}  // namespace core
