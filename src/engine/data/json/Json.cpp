#include "engine/data/json/Json.h"

#include <cmath>
#include <fmt/format.h>
#include <optional>
#include <unordered_map>

#include "engine/base/Numbers.h"
#include "engine/data/json/JsonWriter.h"

namespace engine {

namespace {

std::string_view KindOf(const Json& json) {
    if (json.IsNull()) return "null";
    if (json.IsBoolean()) return "a boolean";
    if (json.IsNumber()) return "a number";
    if (json.IsText()) return "a text";
    return json.IsArray() ? "a list" : "an object";
}

[[noreturn]] void ThrowKind(const Json& json, std::string_view wanted) {
    throw JsonError(fmt::format("{} is no {}", KindOf(json), wanted));
}

Json::Array ReadArray(JsonReader& reader) {
    Json::Array items;
    while (reader.Read()) {
        if (reader.TokenType() == JsonToken::EndArray) return items;
        items.push_back(Json::Read(reader));
    }
    throw JsonError(fmt::format("Unexpected end of JSON at {}", reader.Path()));
}

// Of members with the same name the last one counts, at the place of the first. The index keeps a long object
// from outside from costing the square of its length.
Json::Object ReadObject(JsonReader& reader) {
    Json::Object members;
    std::unordered_map<std::string_view, std::size_t> places;
    while (reader.Read()) {
        if (reader.TokenType() == JsonToken::EndObject) return members;
        const std::string_view name = reader.Text();
        if (!reader.Read()) break;
        const auto [place, isNew] = places.emplace(name, members.size());
        if (isNew) {
            members.Append(std::string(name), Json::Read(reader));
        } else {
            (members.begin() + static_cast<std::ptrdiff_t>(place->second))->second = Json::Read(reader);
        }
    }
    throw JsonError(fmt::format("Unexpected end of JSON at {}", reader.Path()));
}

}  // namespace

// 1.2f becomes 1.2, not 1.2000000476837158.
Json::Json(Array value) : _value(std::move(value)) {}
Json::Json(Object value) : _value(std::move(value)) {}
Json::Json(const Json& other) = default;
Json::Json(Json&& other) noexcept = default;
Json& Json::operator=(const Json& other) = default;
Json& Json::operator=(Json&& other) noexcept = default;
Json::~Json() = default;

bool Json::operator==(const Json& other) const = default;

Json::Json(float value) : _value(ParseDouble(ShortText(value)).value_or(value)) {}

Json Json::Parse(std::string_view text) {
    JsonReader reader(text);
    if (!reader.Read()) throw JsonError("the text is empty");
    Json json = Read(reader);
    reader.Read();  // throws when something follows
    return json;
}

Json Json::Read(JsonReader& reader) {
    switch (reader.TokenType()) {
        case JsonToken::StartObject:
            return ReadObject(reader);
        case JsonToken::StartArray:
            return ReadArray(reader);
        default:
            return reader.Value();
    }
}

std::string Json::ToText() const {
    JsonTextWriter writer;
    Write(writer);
    return writer.TakeText();
}

void Json::Write(JsonWriter& writer) const {
    if (IsObject()) {
        writer.StartObject();
        for (const auto& [name, value] : Members()) {
            writer.PropertyName(name);
            value.Write(writer);
        }
        writer.EndObject();
    } else if (IsArray()) {
        writer.StartArray();
        for (const Json& item : Items()) item.Write(writer);
        writer.EndArray();
    } else if (IsNull()) {
        writer.Null();
    } else if (IsBoolean()) {
        writer.Value(std::get<bool>(_value));
    } else if (IsInteger()) {
        writer.Value(std::get<std::int64_t>(_value));
    } else if (IsNumber()) {
        writer.Value(std::get<double>(_value));
    } else {
        writer.Value(std::get<std::string>(_value));
    }
}

const Json::Array& Json::Items() const {
    if (!IsArray()) ThrowKind(*this, "list");
    return std::get<Array>(_value);
}
Json::Array& Json::Items() {
    if (IsNull()) _value = Array();
    return const_cast<Array&>(std::as_const(*this).Items());
}

const Json::Object& Json::Members() const {
    if (!IsObject()) ThrowKind(*this, "object");
    return std::get<Object>(_value);
}
Json::Object& Json::Members() {
    if (IsNull()) _value = Object();
    return const_cast<Object&>(std::as_const(*this).Members());
}

const Json& Json::operator[](std::string_view name) const {
    if (const Json* member = Find(name)) return *member;
    throw JsonError(fmt::format("the member '{}' is missing", name));
}

bool Json::ToBoolean() const {
    if (const bool* value = std::get_if<bool>(&_value)) return *value;
    if (IsText() && std::get<std::string>(_value) == "true") return true;
    if (IsText() && std::get<std::string>(_value) == "false") return false;
    ThrowKind(*this, "boolean");
}

std::int64_t Json::ToInteger(std::int64_t least, std::uint64_t most) const {
    std::optional<std::int64_t> value;
    if (const auto* integer = std::get_if<std::int64_t>(&_value)) value = *integer;
    if (const double* number = std::get_if<double>(&_value)) {
        const bool isWhole = std::abs(*number) < 0x1p63 && std::trunc(*number) == *number;
        if (isWhole) value = static_cast<std::int64_t>(*number);
    }
    if (const std::string* text = std::get_if<std::string>(&_value)) value = ParseInt64(*text);
    if (!value) ThrowKind(*this, "integer");
    if (*value < least || (*value > 0 && static_cast<std::uint64_t>(*value) > most)) {
        throw JsonError(fmt::format("{} is out of range", *value));
    }
    return *value;
}

double Json::ToNumber() const {
    if (const auto* integer = std::get_if<std::int64_t>(&_value)) return static_cast<double>(*integer);
    if (const double* number = std::get_if<double>(&_value)) return *number;
    if (const std::string* text = std::get_if<std::string>(&_value)) {
        if (const auto number = ParseDouble(*text)) return *number;
    }
    ThrowKind(*this, "number");
}

std::string Json::ToPlainText() const {
    if (const std::string* text = std::get_if<std::string>(&_value)) return *text;
    if (const auto* integer = std::get_if<std::int64_t>(&_value)) return std::to_string(*integer);
    if (const double* number = std::get_if<double>(&_value)) return ShortText(*number);
    if (IsNull()) return {};
    ThrowKind(*this, "text");
}

}  // namespace engine
