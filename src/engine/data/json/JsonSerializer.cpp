/*
 * Holds the checks that the serializer's templates share: each one turns an unfit token or an
 * early end of the text into a `JsonError`.
 */
#include "engine/data/json/JsonSerializer.h"

#include <fmt/format.h>

namespace engine {

// The error names no place here, because `ReadScalar` catches it and appends the path.
Json JsonSerializer::ScalarAt(const JsonReader& reader) {
    const JsonToken type = reader.TokenType();
    if (type == JsonToken::StartObject || type == JsonToken::StartArray) {
        throw JsonError(type == JsonToken::StartObject ? "an object is no single value"
                                                       : "a list is no single value");
    }
    return reader.Value();
}

void JsonSerializer::Expect(const JsonReader& reader, JsonToken type) {
    if (reader.TokenType() == type) return;
    using Names = EnumExtensions<JsonToken>;
    throw JsonError(fmt::format("Expected {} at {}, got {}", Names::ToString(type), reader.Path(),
                                Names::ToString(reader.TokenType())));
}

// At an early end `Read` returns false without throwing, which inside a value has to become an
// error.
void JsonSerializer::ReadNext(JsonReader& reader) {
    if (!reader.Read()) throw JsonError(fmt::format("Unexpected end of JSON at {}", reader.Path()));
}

}  // namespace engine
