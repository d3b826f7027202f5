#pragma once

#include <string>
#include <string_view>
#include <utility>

#include "engine/base/Text.h"
#include "engine/data/json/Json.h"
#include "engine/data/json/JsonSerializer.h"
#include "engine/data/json/JsonWriter.h"

namespace engine {

// Helpers for writing and reading JSON by hand, member by member.

// Writes the end of an object or list at the end of a block, also when filling it failed.
class [[nodiscard]] JsonObjectScope {
public:
    enum class Type { Object, Array, Constructor };

    JsonObjectScope() = default;
    // This form is for objects and arrays only, since a constructor needs a name.
    JsonObjectScope(JsonWriter& writer, Type type);
    // The name is the member's, or the constructor's own.
    JsonObjectScope(JsonWriter& writer, std::string_view name, Type type);
    JsonObjectScope(JsonObjectScope&& other) noexcept
        : _writer(std::exchange(other._writer, nullptr)), _type(other._type) {}
    JsonObjectScope& operator=(JsonObjectScope&&) = delete;
    ~JsonObjectScope() { Dispose(); }

    // Writes the end now.
    void Dispose();

private:
    JsonWriter* _writer = nullptr;
    Type _type = Type::Object;
};

inline JsonObjectScope WriteObject(JsonWriter& writer) {
    return {writer, JsonObjectScope::Type::Object};
}
inline JsonObjectScope WriteObject(JsonWriter& writer, std::string_view name) {
    return {writer, name, JsonObjectScope::Type::Object};
}
inline JsonObjectScope WriteArray(JsonWriter& writer) {
    return {writer, JsonObjectScope::Type::Array};
}
inline JsonObjectScope WriteArray(JsonWriter& writer, std::string_view name) {
    return {writer, name, JsonObjectScope::Type::Array};
}
inline JsonObjectScope WriteConstructor(JsonWriter& writer, std::string_view name) {
    return {writer, name, JsonObjectScope::Type::Constructor};
}

// Writes a member's name and its value, which may be anything that the serializer writes without converters.
template <class T>
JsonWriter& WriteProperty(JsonWriter& writer, std::string_view name, const T& value) {
    writer.PropertyName(name);
    if constexpr (requires { writer.Value(value); }) {
        writer.Value(value);
    } else {
        JsonSerializer().Write(writer, value);
    }
    return writer;
}

// Makes sure that the reader stands on such a token, or on the one before it.
void EnsureToken(JsonReader& reader, JsonToken expected);
// Returns the name of the member at the reader and moves the reader on to the member's value.
std::string NextProperty(JsonReader& reader);

// Goes through the members of an object one by one. What the caller does not read is skipped; at its end the
// reader stands on the end of the object.
//
//     JsonPropertiesEnumerator properties(reader, serializer);
//     while (properties.MoveNext()) properties.TryRead("points", points) || properties.TryRead("id", id);
class JsonPropertiesEnumerator {
public:
    JsonPropertiesEnumerator(JsonReader& reader, const JsonSerializer& serializer)
        : _reader(reader), _serializer(serializer) {}
    JsonPropertiesEnumerator(const JsonPropertiesEnumerator&) = delete;
    JsonPropertiesEnumerator& operator=(const JsonPropertiesEnumerator&) = delete;
    // Skips the rest of the object, unless an exception is being thrown.
    ~JsonPropertiesEnumerator() noexcept(false);

    // Call this when the reader still stands before or on the opening brace.
    void MoveToObjectStart() { EnsureToken(_reader, JsonToken::StartObject); }
    bool MoveNext();
    void Skip();
    void Drain();

    const std::string& Name() const { return _name; }
    Json Value() const { return _reader.Value(); }
    JsonToken ValueTokenType() const { return _reader.TokenType(); }

    template <class T>
    T Read() {
        T value = _serializer.Read<T>(_reader);
        _valueConsumed = true;
        return value;
    }
    enum class Letters { Exact, IgnoreCase };
    // Reads the member if it has this name, else leaves the value as it is.
    template <class T>
    bool TryRead(std::string_view name, T& value, Letters letters = Letters::Exact) {
        const bool isMatch = letters == Letters::Exact ? _name == name : ToLower(_name) == ToLower(name);
        if (!isMatch) return false;
        value = Read<T>();
        return true;
    }

private:
    JsonReader& _reader;
    const JsonSerializer& _serializer;
    std::string _name;
    bool _ended = false;
    bool _valueConsumed = true;
    int _errorsBefore = std::uncaught_exceptions();
};

inline JsonPropertiesEnumerator ReadProperties(JsonReader& reader, const JsonSerializer& serializer) {
    return {reader, serializer};
}

}  // namespace engine
