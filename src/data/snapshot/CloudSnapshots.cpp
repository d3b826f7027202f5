/*
 * Converts a tree of snapshot values to cloud values and back, going down into maps and lists by
 * recursion. Each value is tested against one type after another. The way back yields nothing for
 * a null, and the enclosing map or list then skips it.
 */
#include "data/snapshot/CloudSnapshots.h"

#include <optional>

namespace data {

using sdk::CloudValue;

namespace {

CloudValue ValueToCloud(const SnapshotValue& value) {
    if (const auto* flag = value.As<bool>()) return *flag;
    if (const auto* small = value.As<std::int32_t>()) return *small;
    if (const auto* integer = value.As<std::int64_t>()) return *integer;
    if (const auto* number = value.As<double>()) return *number;
    if (const auto* text = value.As<std::string>()) return *text;
    // Ticks are taken in UTC, so the moment does not depend on the device's time zone.
    if (const auto* date = value.As<engine::DateTime>()) return Timestamp{date->ToUtc().Ticks()};
    if (const auto* time = value.As<Timestamp>()) return *time;
    if (const auto* map = value.As<SnapshotMap>()) return ToCloud(*map);
    // A list is all that remains here and is read unchecked, so a new value type needs its own
    // branch above.
    CloudValue::List items;
    for (const SnapshotValue& item : *value.As<SnapshotList>()) items.push_back(ValueToCloud(item));
    return items;
}

std::optional<SnapshotValue> ValueFromCloud(const CloudValue& value) {
    if (const auto* flag = value.As<bool>()) return SnapshotValue(*flag);
    // An integer comes back with 64 bits even if it was written with 32.
    if (const auto* integer = value.As<std::int64_t>()) return SnapshotValue(*integer);
    if (const auto* number = value.As<double>()) return SnapshotValue(*number);
    if (const auto* text = value.As<std::string>()) return SnapshotValue(*text);
    if (const auto* time = value.As<Timestamp>()) return SnapshotValue(*time);
    if (const auto* map = value.As<CloudValue::Map>()) return SnapshotValue(FromCloud(*map));
    if (value.IsNull()) return std::nullopt;
    SnapshotList items;
    for (const CloudValue& item : *value.As<CloudValue::List>()) {
        // Later items move up: 1, null, 3 becomes 1, 3.
        if (auto converted = ValueFromCloud(item)) items.push_back(std::move(*converted));
    }
    return SnapshotValue(std::move(items));
}

}  // namespace

CloudValue::Map ToCloud(const SnapshotMap& map) {
    CloudValue::Map fields;
    for (const auto& [name, value] : map) fields.Append(name, ValueToCloud(value));
    return fields;
}

SnapshotMap FromCloud(const CloudValue::Map& map) {
    SnapshotMap values;
    for (const auto& [name, value] : map) {
        if (auto converted = ValueFromCloud(value)) values.emplace(name, std::move(*converted));
    }
    return values;
}

}  // namespace data
