#pragma once

#include "core/eventmachine/IEvent.h"
#include "engine/base/StringMap.h"

namespace core {

// Writes the events of one name as texts and reads them back.
class IEventSerializer {
public:
    virtual ~IEventSerializer() = default;
    virtual std::string Serialize(const IEvent& event) = 0;
    // For a damaged text a serializer either throws, or logs and returns null.
    virtual std::shared_ptr<IEvent> Deserialize(std::string_view text) = 0;
};

// Knows the serializer for each name of an event. An event without one is gone after the next start.
class IEventSerializersProvider {
public:
    virtual ~IEventSerializersProvider() = default;
    virtual IEventSerializer* Get(std::string_view eventName) const = 0;
    // Replaces an earlier serializer of this name.
    virtual void Add(std::string eventName, std::shared_ptr<IEventSerializer> serializer) = 0;
};

class EventSerializersProvider final : public IEventSerializersProvider {
public:
    IEventSerializer* Get(std::string_view eventName) const override {
        const auto found = _serializers.find(eventName);
        return found == _serializers.end() ? nullptr : found->second.get();
    }
    void Add(std::string eventName, std::shared_ptr<IEventSerializer> serializer) override {
        _serializers.insert_or_assign(std::move(eventName), std::move(serializer));
    }

private:
    engine::StringMap<std::shared_ptr<IEventSerializer>> _serializers;
};

}  // namespace core
