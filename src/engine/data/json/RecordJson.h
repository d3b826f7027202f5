#pragma once

#include <string>
#include <string_view>

#include "engine/data/json/JsonSerializer.h"

namespace engine {

// Small plain records whose members are written under their own names: {"_saves":[{"_startDay":3}]}. They
// differ from other records in one thing: an empty text is a record with all its defaults.
template <class T>
std::string RecordToJson(const T& record) {
    return JsonSerializer().Serialize(record);
}
template <class T>
T RecordFromJson(std::string_view text) {
    return text.empty() ? T() : JsonSerializer().Deserialize<T>(text);
}

}  // namespace engine
