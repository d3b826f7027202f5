/*
 * Reads the constructor arguments of an event from its JSON text, so that `EventSerializer` can
 * create the object before it populates it from the same text.
 */
#include "core/eventmachine/EventSerializer.h"

#include "engine/data/json/JsonExtensions.h"

namespace core {

EventArguments EventArguments::Read(std::string_view text) {
    constexpr auto AnyCase = engine::JsonPropertiesEnumerator::Letters::IgnoreCase;
    std::string name;
    std::optional<engine::DateTime> start;
    std::optional<engine::DateTime> end;

    const engine::JsonSerializer serializer;
    engine::JsonReader reader(text);
    engine::JsonPropertiesEnumerator members(reader, serializer);
    members.MoveToObjectStart();
    while (members.MoveNext()) {
        members.TryRead("Name", name, AnyCase) || members.TryRead("StartTime", start, AnyCase) ||
            members.TryRead("EndTime", end, AnyCase);
    }
    // Only the times are required: a text without a name passes, and `Name` stays empty.
    if (!start || !end) throw engine::JsonError("the event has no start or no end");
    return {name, *start, *end};
}

}  // namespace core
