/*
 * Translates document fields to JSON and back. Null, flags, integers, texts and lists stand for
 * themselves, while doubles, timestamps and maps are wrapped in an object that names their kind.
 * The two directions mirror each other and recurse through nested maps and lists, so a change to
 * one needs the same change in the other.
 */
#include "sdk/cloud/CloudJson.h"

#include "engine/base/Numbers.h"
#include "engine/data/json/Json.h"

namespace sdk {

using namespace engine;

namespace {

Json ValueToJson(const CloudValue& value) {
    if (const auto* flag = value.As<bool>()) return *flag;
    if (const auto* integer = value.As<std::int64_t>()) return *integer;
    if (const auto* text = value.As<std::string>()) return *text;
    // Wrapped because a bare 1.0 could come back as an integer.
    if (const auto* number = value.As<double>()) return Json::Object{{"double", G17(*number)}};
    if (const auto* time = value.As<CloudTimestamp>()) return Json::Object{{"timestamp", time->utcTicks}};
    if (const auto* map = value.As<CloudValue::Map>()) return Json::Object{{"map", ToCloudJson(*map)}};
    const auto* list = value.As<CloudValue::List>();
    if (!list) return {};
    Json::Array items;
    for (const CloudValue& item : *list) items.push_back(ValueToJson(item));
    return items;
}

CloudValue ValueFromJson(const Json& json) {
    if (json.IsNull()) return {};
    if (json.IsBoolean()) return json.As<bool>();
    if (json.IsInteger()) return json.As<std::int64_t>();
    if (json.IsText()) return json.As<std::string>();
    if (json.IsArray()) {
        CloudValue::List items;
        for (const Json& item : json.Items()) items.push_back(ValueFromJson(item));
        return items;
    }
    // A map's own names lie one level deeper, so {"map": {"timestamp": 5}} comes back as a map
    // with the integer 5 and not as a time.
    if (const Json* map = json.Find("map")) return FromCloudJson(*map);
    if (const Json* time = json.Find("timestamp")) return CloudTimestamp{time->As<std::int64_t>()};
    // A text that is no number falls through to the error below.
    if (const auto number = ParseDouble(json.Get<std::string>("double"))) return *number;
    throw JsonError("a value is of no known kind");
}

}  // namespace

Json ToCloudJson(const CloudValue::Map& fields) {
    Json::Object members;
    for (const auto& [name, value] : fields) members.Append(name, ValueToJson(value));
    return members;
}

CloudValue::Map FromCloudJson(const Json& json) {
    if (!json.IsObject()) throw JsonError("fields must be an object");
    CloudValue::Map fields;
    for (const auto& [name, value] : json.Members()) fields.Append(name, ValueFromJson(value));
    return fields;
}

}  // namespace sdk
