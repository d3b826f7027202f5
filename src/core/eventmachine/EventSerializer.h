#pragma once

#include "core/eventmachine/EventSerializersProvider.h"
#include "core/eventmachine/TimedEvent.h"
#include "engine/data/json/JsonSerializer.h"

namespace core {

// The members of a stored event that its constructor takes.
struct EventArguments {
    // Throws when one of the times is missing or cannot be read.
    static EventArguments Read(std::string_view text);

    std::string Name;
    engine::DateTime StartTime;
    engine::DateTime EndTime;
};

// Stores a timed event as the JSON of its `Fields`. Converters for its members come with the argument.
template <std::derived_from<TimedEvent> T>
class EventSerializer : public IEventSerializer {
public:
    explicit EventSerializer(engine::JsonSerializer json = {}) : _json(std::move(json)) {}

    std::string Serialize(const IEvent& event) override {
        return _json.Serialize(dynamic_cast<const T&>(event));
    }
    std::shared_ptr<IEvent> Deserialize(std::string_view text) override {
        const std::shared_ptr<T> event = Construct(EventArguments::Read(text));
        _json.Populate(text, *event);
        return event;
    }

private:
    static std::shared_ptr<T> Construct(const EventArguments& arguments) {
        if constexpr (std::constructible_from<T, engine::DateTime, engine::DateTime>) {
            return std::make_shared<T>(arguments.StartTime, arguments.EndTime);
        } else {
            return std::make_shared<T>(arguments.Name, arguments.StartTime, arguments.EndTime);
        }
    }

    engine::JsonSerializer _json;
};

using TimedEventSerializer = EventSerializer<TimedEvent>;

}  // namespace core
