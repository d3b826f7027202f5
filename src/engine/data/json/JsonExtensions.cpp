#include "engine/data/json/JsonExtensions.h"

#include <fmt/format.h>
#include <stdexcept>

namespace engine {

namespace {

std::string NameOf(JsonToken type) {
    return EnumExtensions<JsonToken>::ToString(type);
}

}  // namespace

JsonObjectScope::JsonObjectScope(JsonWriter& writer, Type type) : _writer(&writer), _type(type) {
    if (type != Type::Object && type != Type::Array) throw std::out_of_range("type");
    type == Type::Object ? writer.StartObject() : writer.StartArray();
}

JsonObjectScope::JsonObjectScope(JsonWriter& writer, std::string_view name, Type type)
    : _writer(&writer), _type(type) {
    if (type == Type::Constructor) {
        writer.StartConstructor(name);
        return;
    }
    if (type != Type::Object && type != Type::Array) throw std::out_of_range("_type");
    writer.PropertyName(name);
    type == Type::Object ? writer.StartObject() : writer.StartArray();
}

void JsonObjectScope::Dispose() {
    JsonWriter* writer = std::exchange(_writer, nullptr);
    if (!writer) return;
    switch (_type) {
        case Type::Object:
            return writer->EndObject();
        case Type::Array:
            return writer->EndArray();
        case Type::Constructor:
            return writer->EndConstructor();
    }
}

void EnsureToken(JsonReader& reader, JsonToken expected) {
    if (reader.TokenType() == expected) return;
    reader.Read();
    if (reader.TokenType() == expected) return;
    throw JsonError(fmt::format("Expected {} at {}, got {}", NameOf(expected), reader.Path(),
                                NameOf(reader.TokenType())));
}

std::string NextProperty(JsonReader& reader) {
    EnsureToken(reader, JsonToken::PropertyName);
    std::string name(reader.Text());
    reader.Read();
    return name;
}

JsonPropertiesEnumerator::~JsonPropertiesEnumerator() noexcept(false) {
    if (std::uncaught_exceptions() == _errorsBefore) Drain();
}

bool JsonPropertiesEnumerator::MoveNext() {
    if (!_valueConsumed) Skip();
    if (!_reader.Read()) {
        throw JsonError(fmt::format("Unexpected end of JSON while reading object at {}", _reader.Path()));
    }
    if (_reader.TokenType() == JsonToken::EndObject) {
        _ended = true;
        return false;
    }
    if (_reader.TokenType() != JsonToken::PropertyName) {
        throw JsonError(
            fmt::format("Expected PropertyName at {}, got {}", _reader.Path(), NameOf(_reader.TokenType())));
    }
    _name = _reader.Text();
    if (!_reader.Read()) {
        throw JsonError(fmt::format("Unexpected end after property '{}' at {}", _name, _reader.Path()));
    }
    _valueConsumed = false;
    return true;
}

void JsonPropertiesEnumerator::Skip() {
    _reader.Skip();
    _valueConsumed = true;
}

void JsonPropertiesEnumerator::Drain() {
    if (_ended) return;
    while (MoveNext()) Skip();
}

}  // namespace engine
