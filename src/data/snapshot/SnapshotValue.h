#pragma once

#include <concepts>
#include <cstdint>
#include <map>
#include <string>
#include <variant>
#include <vector>

#include "engine/base/DateTime.h"
#include "sdk/cloud/CloudValue.h"

namespace data {

class SnapshotValue;
using SnapshotMap = std::map<std::string, SnapshotValue, std::less<>>;
using SnapshotList = std::vector<SnapshotValue>;

// A date that went to the cloud comes back as a timestamp.
using Timestamp = sdk::CloudTimestamp;

// A value of a snapshot. Its kind counts: a 32-bit integer does not read as a 64-bit one.
class SnapshotValue {
    using Kinds = std::variant<bool, std::int32_t, std::int64_t, double, std::string, engine::DateTime,
                               Timestamp, SnapshotList, SnapshotMap>;

public:
    template <class T>
        requires(!std::same_as<T, SnapshotValue> && !std::convertible_to<T, const char*>)
    SnapshotValue(T value) : _value(std::in_place_type<T>, std::move(value)) {}
    SnapshotValue(const char* text) : _value(std::string(text)) {}

    // Returns null if the value is of another type.
    template <class T>
    const T* As() const {
        return std::get_if<T>(&_value);
    }
    template <class T>
    T* As() {
        return std::get_if<T>(&_value);
    }

    bool operator==(const SnapshotValue&) const = default;

private:
    Kinds _value;
};

}  // namespace data
