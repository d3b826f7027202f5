/*
 * Converts the years to JSON text and back, with a converter of its own for the free-form tree
 * inside each snapshot. Writing chooses the JSON form by the kind each value holds, and reading
 * chooses the kind by the token. Both directions recurse through maps and lists. The kinds can
 * change on the way: a 32-bit integer returns with 64 bits.
 */
#include "features/collections/recap/years/YearsRecapData.h"

#include <fmt/format.h>

#include "engine/data/json/JsonSerializer.h"

// A specialization must be declared before its first use, so this stands ahead of the code that
// serializes the years.
template <>
inline constexpr bool engine::NeedsJsonConverter<data::Snapshot> = true;

namespace recap {
namespace {

using data::SnapshotList;
using data::SnapshotMap;
using data::SnapshotValue;
using engine::JsonError;
using engine::JsonReader;
using engine::JsonSerializer;
using engine::JsonToken;
using engine::JsonWriter;

// Turns the tree of a snapshot into plain JSON and back.
class DictionaryConverter final : public engine::JsonConverter<data::Snapshot> {
public:
    void WriteJson(JsonWriter& writer, const data::Snapshot& snapshot, const JsonSerializer&) const override {
        // IsValid is written as true for each snapshot, and ReadJson does not look at it.
        const SnapshotMap stored{{"Data", snapshot.Data.value()}, {"IsValid", true}};
        WriteValue(writer, stored);
    }

    void ReadJson(JsonReader& reader, data::Snapshot& snapshot, const JsonSerializer&) const override {
        const std::optional<SnapshotValue> stored = ReadValue(reader);
        const auto* members = stored ? stored->As<SnapshotMap>() : nullptr;
        const auto* tree = members ? data::Snapshot::TryRead<SnapshotMap>(*members, "Data") : nullptr;
        // If the value is null, is no object or has no "Data" map, the snapshot is left as it was
        // passed in and nothing is thrown.
        if (tree) snapshot.Data = *tree;
    }

private:
    template <class... Kinds>
    static bool WriteAnyOf(JsonWriter& writer, const SnapshotValue& value) {
        // The fold tries the kinds in order and stops at the first that matches. For a 32-bit 5,
        // bool fails, int32 writes it and yields true, and the rest are not tried. False means
        // that no kind matched and nothing was written.
        return ((value.As<Kinds>() && (writer.Value(*value.As<Kinds>()), true)) || ...);
    }

    static void WriteValue(JsonWriter& writer, const SnapshotValue& value) {
        if (const auto* map = value.As<SnapshotMap>()) {
            writer.StartObject();
            for (const auto& [name, member] : *map) {
                writer.PropertyName(name);
                WriteValue(writer, member);
            }
            writer.EndObject();
        } else if (const auto* list = value.As<SnapshotList>()) {
            writer.StartArray();
            for (const SnapshotValue& item : *list) WriteValue(writer, item);
            writer.EndArray();
        } else if (!WriteAnyOf<bool, std::int32_t, std::int64_t, double, std::string, engine::DateTime>(
                       writer, value)) {
            throw JsonError("a year holds a timestamp in place of a date");
        }
    }

    // Returns nothing for null, which a snapshot cannot hold.
    static std::optional<SnapshotValue> ReadValue(JsonReader& reader) {
        // The reader must already stand on the first token of the value. On return it stands on
        // the last one, so the loops below can simply step on.
        switch (reader.TokenType()) {
            case JsonToken::StartObject:
                return ReadObject(reader);
            case JsonToken::StartArray:
                return ReadArray(reader);
            case JsonToken::Integer:
                return reader.Value().As<std::int64_t>();
            case JsonToken::Float:
                return reader.Value().As<double>();
            case JsonToken::Boolean:
                return reader.Value().As<bool>();
            case JsonToken::Null:
                return std::nullopt;
            case JsonToken::String:
                // JSON has no dates, so they are stored as strings and recognised by their form.
                // An ordinary string that parses as an ISO date therefore comes back as a date
                // too.
                if (const auto date = engine::DateTime::FromIso(reader.Text())) return *date;
                return std::string(reader.Text());
            default:
                throw JsonError(
                    fmt::format("Unexpected token when converting IDictionary<string, object>: {0}",
                                engine::EnumExtensions<JsonToken>::ToString(reader.TokenType())));
        }
    }

    static SnapshotValue ReadObject(JsonReader& reader) {
        SnapshotMap map;
        while (Next(reader) != JsonToken::EndObject) {
            const std::string name(reader.Text());
            Next(reader);
            // A null member is dropped: {"a": 1, "b": null} gives a map with only "a". If a name
            // occurs twice, the later value wins.
            if (auto member = ReadValue(reader)) map.insert_or_assign(name, std::move(*member));
        }
        return map;
    }

    static SnapshotValue ReadArray(JsonReader& reader) {
        SnapshotList list;
        while (Next(reader) != JsonToken::EndArray) {
            // Nulls are left out here as well, so [1, null, 2] becomes a list of two and later
            // items move up.
            if (auto item = ReadValue(reader)) list.push_back(std::move(*item));
        }
        return list;
    }

    static JsonToken Next(JsonReader& reader) {
        // Without this throw, the loops above would never meet their closing token in a text that
        // is cut off.
        if (!reader.Read()) throw JsonError("Unexpected end when reading IDictionary<string, object>");
        return reader.TokenType();
    }
};

JsonSerializer YearsSerializer() {
    return JsonSerializer().Add(std::make_shared<DictionaryConverter>());
}

}  // namespace

std::string YearsRecapData::ToJson() const {
    return YearsSerializer().Serialize(*this);
}

YearsRecapData YearsRecapData::FromJson(std::string_view text) {
    // Reading into an optional lets a text that holds no value give an empty set of years. Errors
    // are not caught here but pass to the caller.
    return YearsSerializer().Deserialize<std::optional<YearsRecapData>>(text).value_or(YearsRecapData());
}

}  // namespace recap
