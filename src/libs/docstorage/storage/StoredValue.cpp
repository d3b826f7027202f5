/*
 * Converts stored values to text and back, with one switch for each direction that must agree on
 * the form of every type. Floats go through a pair of helpers that share the spelling of the
 * special values, while dates and longs share one strict integer parser.
 */
#include "libs/docstorage/storage/StoredValue.h"

#include <cmath>
#include <stdexcept>
#include <utility>

#include "engine/base/Numbers.h"
#include "engine/base/Text.h"

namespace docstorage {

namespace {

std::string FloatText(float value) {
    if (std::isnan(value)) return "NaN";
    if (std::isinf(value)) return value > 0 ? "Infinity" : "-Infinity";
    // An exponent is written with a capital letter, so "1e+20" becomes "1E+20".
    return engine::Replace(engine::ShortText(value), "e", "E");
}

float FloatOf(const std::string& text) {
    // Comparing with what `FloatText` writes keeps both directions in step. The match is exact, so
    // "nan" is not caught here and goes on to the parser.
    for (const float special : {NAN, INFINITY, -INFINITY}) {
        if (text == FloatText(special)) return special;
    }
    return engine::ParseFloat(text).value_or(0);
}

std::int64_t LongOf(const std::string& text) {
    if (const auto number = engine::ParseInt64(text)) return *number;
    // Zero would pass for a real number or date, so a bad text is reported instead.
    throw std::invalid_argument("the stored text is no decimal integer");
}

}  // namespace

StoredValue ZeroLike(const StoredValue& value) {
    return std::visit([]<class T>(const T&) { return StoredValue(T()); }, value);
}

Text ToStoredText(const StoredValue& value) {
    switch (KindOf(value)) {
        case ValueKind::Int:
            return std::to_string(std::get<int>(value));
        case ValueKind::Float:
            return FloatText(std::get<float>(value));
        case ValueKind::String:
            // This is the only case that can return no text.
            return std::get<Text>(value);
        case ValueKind::Bool:
            return engine::ToText(std::get<bool>(value));
        case ValueKind::DateTime:
            return std::to_string(std::get<engine::DateTime>(value).Ticks());
        case ValueKind::Long:
            return std::to_string(std::get<std::int64_t>(value));
    }
    std::unreachable();
}

StoredValue FromStoredText(const std::string& text, ValueKind kind) {
    switch (kind) {
        case ValueKind::Int:
            return engine::ParseInt(text).value_or(0);
        case ValueKind::Float:
            return FloatOf(text);
        case ValueKind::String:
            return Text(text);
        case ValueKind::Bool:
            // Spaces around the word and its case do not matter: " TRUE " is true, but "1" is
            // false.
            return engine::ToLowerAscii(engine::Trim(text)) == "true";
        case ValueKind::DateTime:
            return engine::DateTime(LongOf(text));
        case ValueKind::Long:
            return LongOf(text);
    }
    // Getting here is undefined behaviour, so a new kind needs its own case in both switches.
    std::unreachable();
}

}  // namespace docstorage
