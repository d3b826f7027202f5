/*
 * Turns C++ values into JSON and back by recursion over their static types. `Write` and `Read`
 * first look for a converter of the exact type; without one, `WritePlain` and `ReadPlain` choose a
 * form at compile time and hand members, elements and pointees back to `Write` and `Read`, so a
 * converter also takes effect deep inside a record. The reading loops depend on one rule: a value
 * is entered on its first token and left on its last, and the loop itself moves on to what
 * follows.
 */
#pragma once

#include <concepts>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/base/DateTime.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Fields.h"
#include "engine/data/json/Json.h"
#include "engine/data/json/JsonReader.h"
#include "engine/data/json/JsonWriter.h"

namespace engine {

class JsonSerializer;

// Gives converters of different types a common base, so that one list can hold them. The virtual
// destructor also makes it polymorphic, which the `dynamic_cast` in `Find` needs.
class JsonConverterBase {
public:
    virtual ~JsonConverterBase() = default;
};

// Writes and reads one type by hand. T is the type of the member, so for others' subclasses it is a pointer:
// `JsonConverter<std::shared_ptr<IPointsRace>>`.
template <class T>
class JsonConverter : public JsonConverterBase {
public:
    // A converter that passes its own `value` to `serializer.Write` would be found again and
    // recurse without end; `WritePlain` gets past it. Members of other types can go through
    // `Write`.
    virtual void WriteJson(JsonWriter& writer, const T& value, const JsonSerializer& serializer) const = 0;
    // Starts on the value's first token and ends on its last. `value` holds what the member held before.
    virtual void ReadJson(JsonReader& reader, T& value, const JsonSerializer& serializer) const = 0;
};

// This is true for a class without `Fields` that only its converter can write and read. Any other such class
// does not compile:
//
//     template <> inline constexpr bool engine::NeedsJsonConverter<RewardTable> = true;
template <class T>
inline constexpr bool NeedsJsonConverter = false;

// Returns the text under which a map's key is written in JSON.
template <class Key>
std::string JsonKeyText(const Key& key) {
    if constexpr (std::is_enum_v<Key>) {
        return EnumExtensions<Key>::ToString(key);
    } else {
        return Json(key).template As<std::string>();
    }
}
template <class Key>
Key JsonKeyOf(std::string_view text) {
    if constexpr (std::is_enum_v<Key>) {
        if (!EnumExtensions<Key>::HasEnumType(text)) throw JsonError("unknown name " + std::string(text));
        return EnumExtensions<Key>::GetEnumType(text);
    } else {
        return Json(text).template As<Key>();
    }
}

template <class T>
concept JsonScalar = std::integral<T> || std::floating_point<T> || std::same_as<T, std::string>;
template <class T>
concept JsonPointer = requires(T pointer) {
    typename T::element_type;
    pointer.get();
};
template <class T>
concept JsonMap = requires { typename T::mapped_type; };
// A `std::string` fits this too, as it has `push_back`, so `WritePlain` and `ReadPlain` must test
// for text before they come to lists.
template <class T>
concept JsonList = requires(T list) { list.push_back(*list.begin()); };

// Turns records into JSON and back.
//
// A class names its members in `Fields`. They are written in that order, null values included; enumerations
// as numbers, as keys of a map by name. When reading, unknown members are skipped, missing ones keep their
// value, and a value of the wrong kind throws `JsonError`. The first converter for a type replaces all this.
class JsonSerializer {
public:
    // The choice holds for maps as well: `Replace` empties them before reading, `Append` keeps the
    // keys that the text does not mention.
    enum class Lists { Replace, Append };

    JsonSerializer() = default;
    // With `Append`, what is read into an existing record is added to its lists.
    explicit JsonSerializer(Lists lists) : _lists(lists) {}

    JsonSerializer& Add(std::shared_ptr<const JsonConverterBase> converter) {
        _converters.push_back(std::move(converter));
        return *this;
    }

    template <class T>
    std::string Serialize(const T& value) const {
        JsonTextWriter writer;
        Write(writer, value);
        return writer.TakeText();
    }
    template <class T>
    T Deserialize(std::string_view text) const {
        T value{};
        Populate(text, value);
        return value;
    }
    // Changes `value` in place while it reads. When a fault turns up halfway, the members before
    // it already have their new values.
    template <class T>
    void Populate(std::string_view text, T& value) const {
        JsonReader reader(text);
        if (!reader.Read()) throw JsonError("the text is empty");
        Read(reader, value);
        reader.Read();  // throws when something follows
    }

    template <class T>
    void Write(JsonWriter& writer, const T& value) const {
        if (const JsonConverter<T>* converter = Find<T>()) return converter->WriteJson(writer, value, *this);
        WritePlain(writer, value);
    }
    template <class T>
    void Read(JsonReader& reader, T& value) const {
        if (const JsonConverter<T>* converter = Find<T>()) return converter->ReadJson(reader, value, *this);
        ReadPlain(reader, value);
    }
    template <class T>
    T Read(JsonReader& reader) const {
        T value{};
        Read(reader, value);
        return value;
    }
    template <class T>
    T Read(const Json& json) const {
        JsonReader reader = JsonReader::Over(json);
        reader.Read();
        return Read<T>(reader);
    }

    // Writes the value without the converter of its own type. That converter may call this.
    template <class T>
    void WritePlain(JsonWriter& writer, const T& value) const;
    template <class T>
    void ReadPlain(JsonReader& reader, T& value) const;

private:
    // Matches the exact type: a converter for `std::shared_ptr<X>` is not found for `X`. The
    // search goes in the order of `Add`, so of two converters for one type the later has no
    // effect.
    template <class T>
    const JsonConverter<T>* Find() const {
        for (const auto& converter : _converters) {
            if (const auto* found = dynamic_cast<const JsonConverter<T>*>(converter.get())) return found;
        }
        return nullptr;
    }
    template <class T>
    void ReadScalar(JsonReader& reader, T& value) const;
    template <class T>
    void ReadList(JsonReader& reader, T& list) const;
    template <class T>
    void ReadMap(JsonReader& reader, T& map) const;
    template <class T>
    void ReadRecord(JsonReader& reader, T& record) const;

    // Converters are added at run time, so the compiler builds the plain path even for a class
    // that has one. `NeedsJsonConverter` lets such a class compile, and this throws if its
    // converter was not added.
    template <class T>
    [[noreturn]] static void ThrowNoConverter() {
        static_assert(NeedsJsonConverter<T>, "give the class a static Fields(auto& f), or a converter");
        throw std::logic_error("the serializer was not given the converter of this class");
    }
    static Json ScalarAt(const JsonReader& reader);
    static void Expect(const JsonReader& reader, JsonToken type);
    static void ReadNext(JsonReader& reader);

    std::vector<std::shared_ptr<const JsonConverterBase>> _converters;
    Lists _lists = Lists::Replace;
};

// The order of the branches matters, since a type can fit several of them. Pointers are followed
// with their declared element type: a subclass behind a pointer to its base is written as the
// base, unless a converter for the pointer type steps in before.
template <class T>
void JsonSerializer::WritePlain(JsonWriter& writer, const T& value) const {
    if constexpr (std::is_enum_v<T>) {
        writer.Value(static_cast<std::underlying_type_t<T>>(value));
    } else if constexpr (std::same_as<T, Json>) {
        value.Write(writer);
    } else if constexpr (requires { writer.Value(value); }) {
        writer.Value(value);
    } else if constexpr (JsonPointer<T> || requires { value.has_value(); }) {
        if (value) {
            Write(writer, *value);
        } else {
            writer.Null();
        }
    } else if constexpr (JsonMap<T>) {
        writer.StartObject();
        for (const auto& [key, mapped] : value) {
            writer.PropertyName(JsonKeyText(key));
            Write(writer, mapped);
        }
        writer.EndObject();
    } else if constexpr (HasFields<T>) {
        writer.StartObject();
        VisitValues(value, [&](std::string_view name, const auto& member) {
            writer.PropertyName(name);
            Write(writer, member);
        });
        writer.EndObject();
    } else if constexpr (!JsonList<T>) {
        ThrowNoConverter<T>();
    } else {
        writer.StartArray();
        for (const auto& item : value) Write<typename T::value_type>(writer, item);
        writer.EndArray();
    }
}

template <class T>
void JsonSerializer::ReadPlain(JsonReader& reader, T& value) const {
    if constexpr (std::is_enum_v<T>) {
        std::underlying_type_t<T> number{};
        ReadScalar(reader, number);
        if (!EnumExtensions<T>::IsMember(static_cast<T>(number))) {
            throw JsonError("the enumeration has no such member at " + reader.Path());
        }
        value = static_cast<T>(number);
    } else if constexpr (std::same_as<T, Json>) {
        value = Json::Read(reader);
    } else if constexpr (JsonScalar<T> || std::same_as<T, DateTime>) {
        ReadScalar(reader, value);
    } else if constexpr (JsonPointer<T> || requires { value.has_value(); }) {
        if (reader.TokenType() == JsonToken::Null) {
            value = T();
            return;
        }
        // An object that is there already is filled in place, so members missing from the text
        // keep their values and other owners of a shared object see the change. An abstract class
        // cannot be created here and needs a converter or an existing object.
        if constexpr (requires { value.has_value(); }) {
            if (!value) value.emplace();
        } else if constexpr (std::is_default_constructible_v<typename T::element_type>) {
            if (!value) value = T(new typename T::element_type());
        } else if (!value) {
            throw JsonError("no converter makes the object at " + reader.Path());
        }
        Read(reader, *value);
    } else if constexpr (JsonMap<T>) {
        ReadMap(reader, value);
    } else if constexpr (HasFields<T>) {
        ReadRecord(reader, value);
    } else if constexpr (!JsonList<T>) {
        ThrowNoConverter<T>();
    } else {
        ReadList(reader, value);
    }
}

// `ScalarAt` and the conversion run inside the `try`, so their errors gain the place: "a list is
// no single value at state.notes[3]". The assignment comes last, so `value` keeps its content on
// failure.
template <class T>
void JsonSerializer::ReadScalar(JsonReader& reader, T& value) const {
    try {
        if constexpr (std::same_as<T, DateTime>) {
            const std::optional<DateTime> time = DateTime::FromIso(ScalarAt(reader).As<std::string>());
            if (!time) throw JsonError("this is no time");
            value = *time;
        } else {
            value = ScalarAt(reader).As<T>();
        }
    } catch (const JsonError& error) {
        throw JsonError(std::string(error.what()) + " at " + reader.Path());
    }
}

// Null empties the list even with `Append`. For a list that holds 1 and the text [4,5], `Replace`
// gives 4, 5 and `Append` gives 1, 4, 5. An empty array ends the loop at the first `ReadNext`.
template <class T>
void JsonSerializer::ReadList(JsonReader& reader, T& list) const {
    if (reader.TokenType() == JsonToken::Null) return list.clear();
    Expect(reader, JsonToken::StartArray);
    if (_lists == Lists::Replace) list.clear();
    for (ReadNext(reader); reader.TokenType() != JsonToken::EndArray; ReadNext(reader)) {
        list.push_back(Read<typename T::value_type>(reader));
    }
}

template <class T>
void JsonSerializer::ReadMap(JsonReader& reader, T& map) const {
    if (reader.TokenType() == JsonToken::Null) return map.clear();
    Expect(reader, JsonToken::StartObject);
    if (_lists == Lists::Replace) map.clear();
    for (ReadNext(reader); reader.TokenType() != JsonToken::EndObject; ReadNext(reader)) {
        const auto key = JsonKeyOf<typename T::key_type>(reader.Text());
        ReadNext(reader);
        // Assigns a newly read value, so a key that is there already, from before or from earlier
        // in the text, is overwritten and not merged.
        map[key] = Read<typename T::mapped_type>(reader);
    }
}

// Unlike a list or a map, a record does not accept null: `Expect` throws.
template <class T>
void JsonSerializer::ReadRecord(JsonReader& reader, T& record) const {
    Expect(reader, JsonToken::StartObject);
    for (ReadNext(reader); reader.TokenType() != JsonToken::EndObject; ReadNext(reader)) {
        const std::string_view wanted = reader.Text();
        ReadNext(reader);
        bool isKnown = false;
        VisitFields(record, [&](std::string_view name, auto& member) {
            // The first field with the name takes the value. Without `isKnown`, a second field of
            // that name would read again from a reader that has moved on.
            if (isKnown || name != wanted) return;
            isKnown = true;
            Read(reader, member);
        });
        // Passes over the whole unknown value, nested parts included, so that the next step finds
        // a name or the end.
        if (!isKnown) reader.Skip();
    }
}

}  // namespace engine
