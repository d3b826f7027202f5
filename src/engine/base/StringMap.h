#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <unordered_map>

namespace engine {

struct StringHash : std::hash<std::string_view> {
    using is_transparent = void;
};

// A map with string keys that can be searched without making a string of the key.
template <class Value>
using StringMap = std::unordered_map<std::string, Value, StringHash, std::equal_to<>>;

}  // namespace engine
