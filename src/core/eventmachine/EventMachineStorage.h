#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/storage/ValueData.h"

namespace core {

struct SerializedEvent {
    std::string Name;
    std::string Data;  // what the serializer of this name wrote

    static void Fields(auto& f) {
        f("Name", &SerializedEvent::Name);
        f("Data", &SerializedEvent::Data);
    }
};

// All events, as they are stored on the device and in the cloud.
struct EventMachineState {
    std::vector<SerializedEvent> Events;

    static void Fields(auto& f) { f("Events", &EventMachineState::Events); }
    static EventMachineState Default() { return {}; }
    // Returns the first entry of this name, or an empty one.
    SerializedEvent GetSerializedEvent(std::string_view name) const;
};

class IEventMachineStorage {
public:
    virtual ~IEventMachineStorage() = default;
    virtual bool HasValue() const = 0;
    virtual EventMachineState Load() = 0;
    virtual void Save(const EventMachineState& state) = 0;
};

// Keeps the machine in one stored text. A running machine sees what others write here at its next `Reset`.
class EventMachineStorage final : public IEventMachineStorage {
public:
    explicit EventMachineStorage(data::IStorage& storage) : _text(storage, "event_machine_state") {}

    bool HasValue() const override { return _text.HasValue(); }
    EventMachineState Load() override;
    void Save(const EventMachineState& state) override;

    std::string GetState() const { return _text; }
    void SetState(std::string_view text) { Save(Deserialize(text)); }

    // An empty text is a machine without events. For a text that cannot be read, `TryDeserialize` returns
    // nothing and `Deserialize` an empty machine.
    static std::optional<EventMachineState> TryDeserialize(std::string_view text);
    static EventMachineState Deserialize(std::string_view text) {
        return TryDeserialize(text).value_or(EventMachineState::Default());
    }

private:
    data::ValueData<std::string> _text;
    std::optional<EventMachineState> _cached;
};

}  // namespace core
