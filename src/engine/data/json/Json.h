#pragma once

#include <concepts>
#include <cstdint>
#include <limits>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "engine/base/OrderedMap.h"
#include "engine/data/json/JsonReader.h"

namespace engine {

class JsonWriter;

// A parsed JSON value: nothing, a boolean, a 64-bit integer, a number, a text, a list or an object whose
// members keep their order. Reads are strict: a value of the wrong kind throws `JsonError`. Settings, which
// forgive almost everything, are read with `JsonNode`.
class Json {
public:
    using Array = std::vector<Json>;
    using Object = OrderedMap<std::string, Json>;

    Json() = default;
    Json(std::nullptr_t) {}
    template <std::same_as<bool> T>
    Json(T value) : _value(value) {}
    template <std::integral T>
        requires(!std::same_as<T, bool>)
    Json(T value) : _value(static_cast<std::int64_t>(value)) {}
    Json(double value) : _value(value) {}
    Json(float value);
    Json(std::string value) : _value(std::move(value)) {}
    Json(std::string_view value) : _value(std::string(value)) {}
    Json(const char* value) : _value(std::string(value)) {}
    Json(Array value);
    Json(Object value);
    // These stand in the source, since every file that includes this one would compile them again.
    Json(const Json& other);
    Json(Json&& other) noexcept;
    Json& operator=(const Json& other);
    Json& operator=(Json&& other) noexcept;
    ~Json();

    // The whole text must be one value.
    static Json Parse(std::string_view text);
    // Reads the value at the reader and leaves the reader on its last token.
    static Json Read(JsonReader& reader);
    std::string ToText() const;
    void Write(JsonWriter& writer) const;

    bool IsNull() const { return Is<std::monostate>(); }
    bool IsBoolean() const { return Is<bool>(); }
    bool IsInteger() const { return Is<std::int64_t>(); }
    bool IsNumber() const { return Is<std::int64_t>() || Is<double>(); }
    bool IsText() const { return Is<std::string>(); }
    bool IsArray() const { return Is<Array>(); }
    bool IsObject() const { return Is<Object>(); }

    // These return the elements of a list and the members of an object. For writing, a null value first
    // becomes an empty list or object.
    const Array& Items() const;
    Array& Items();
    const Object& Members() const;
    Object& Members();

    // Returns a member of an object, or null.
    const Json* Find(std::string_view name) const { return Members().Find(name); }
    // Like `Find`, but a member whose value is null counts as absent.
    const Json* FindUnlessNull(std::string_view name) const {
        const Json* member = Find(name);
        return member && !member->IsNull() ? member : nullptr;
    }
    bool Has(std::string_view name) const { return Find(name) != nullptr; }
    const Json& operator[](std::string_view name) const;
    Json& operator[](std::string_view name) { return Members()[name]; }

    // Returns the value as bool, integer, floating-point number or text. A number reads as its text and back;
    // null reads as the empty text.
    template <class T>
    T As() const {
        if constexpr (std::same_as<T, bool>) {
            return ToBoolean();
        } else if constexpr (std::integral<T>) {
            return static_cast<T>(ToInteger(std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
        } else if constexpr (std::floating_point<T>) {
            return static_cast<T>(ToNumber());
        } else {
            return ToPlainText();
        }
    }
    // Returns a member's value, or the given one when it is absent.
    template <class T>
    T Get(std::string_view name, T absent = {}) const {
        const Json* member = Find(name);
        return member ? member->As<T>() : absent;
    }

    bool operator==(const Json& other) const;

private:
    template <class T>
    bool Is() const {
        return std::holds_alternative<T>(_value);
    }
    bool ToBoolean() const;
    std::int64_t ToInteger(std::int64_t least, std::uint64_t most) const;
    double ToNumber() const;
    std::string ToPlainText() const;

    std::variant<std::monostate, bool, std::int64_t, double, std::string, Array, Object> _value;
};

}  // namespace engine
