#pragma once

#include <concepts>
#include <cstdint>
#include <string>
#include <variant>
#include <vector>

#include "engine/base/OrderedMap.h"

namespace sdk {

// A moment as the cloud keeps it: 100 ns ticks in UTC. It has a type of its own, so that no number is taken
// for one.
struct CloudTimestamp {
    std::int64_t utcTicks = 0;
    friend bool operator==(const CloudTimestamp&, const CloudTimestamp&) = default;
};

// A field of a cloud document. The cloud knows one kind of integer: whatever size was written, 64 bits come
// back.
class CloudValue {
public:
    using List = std::vector<CloudValue>;
    using Map = engine::OrderedMap<std::string, CloudValue>;

    CloudValue() = default;
    template <std::same_as<bool> T>
    CloudValue(T value) : _value(value) {}
    template <std::integral T>
        requires(!std::same_as<T, bool>)
    CloudValue(T value) : _value(static_cast<std::int64_t>(value)) {}
    CloudValue(double value) : _value(value) {}
    CloudValue(std::string value) : _value(std::move(value)) {}
    CloudValue(const char* value) : _value(std::string(value)) {}
    CloudValue(CloudTimestamp value) : _value(value) {}
    CloudValue(List value) : _value(std::move(value)) {}
    CloudValue(Map value) : _value(std::move(value)) {}

    bool IsNull() const { return std::holds_alternative<std::monostate>(_value); }
    // Returns the value if it is of exactly this type, or else null. The types are bool, std::int64_t,
    // double, std::string, CloudTimestamp, List and Map.
    template <class T>
    const T* As() const {
        return std::get_if<T>(&_value);
    }
    friend bool operator==(const CloudValue&, const CloudValue&) = default;

private:
    std::variant<std::monostate, bool, std::int64_t, double, std::string, CloudTimestamp, List, Map> _value;
};

}  // namespace sdk
