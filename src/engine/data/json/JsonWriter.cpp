/*
 * Turns values into JSON text and places the commas between them. The `Value` overloads format a
 * number or a text and pass it to `Raw`, while `JsonTextWriter` appends to its text and keeps one
 * flag, `_afterValue`, which says whether the next item needs a comma before it.
 */
#include "engine/data/json/JsonWriter.h"

#include <algorithm>
#include <cmath>
#include <fmt/format.h>

#include "engine/base/DateTime.h"

namespace engine {

namespace {

template <class T>
void WriteNumber(JsonWriter& writer, T value) {
    // JSON has no such numbers, so they are written as strings.
    if (std::isnan(value)) return writer.Value("NaN");
    if (std::isinf(value)) return writer.Value(value > 0 ? "Infinity" : "-Infinity");
    // Formatting in the type's own precision makes 0.1f come out as 0.1. The number 10 becomes
    // 10.0, while 1e+20 has its `e` and stays.
    std::string text = fmt::format("{}", value);
    if (text.find_first_of(".e") == std::string::npos) text += ".0";
    writer.Raw(text);
}

// Bytes of UTF-8 above ASCII go through as they are.
void AppendEscaped(std::string& json, char c) {
    switch (c) {
        case '"':
            json += "\\\"";
            break;
        case '\\':
            json += "\\\\";
            break;
        case '\n':
            json += "\\n";
            break;
        case '\r':
            json += "\\r";
            break;
        case '\t':
            json += "\\t";
            break;
        case '\b':
            json += "\\b";
            break;
        case '\f':
            json += "\\f";
            break;
        default:
            // Without the cast, bytes of UTF-8 would be negative where `char` is signed, and count
            // as control characters.
            if (static_cast<unsigned char>(c) < 0x20) {
                json += fmt::format("\\u{:04x}", static_cast<int>(c));
            } else {
                json += c;
            }
    }
}

}  // namespace

void AppendQuoted(std::string& json, std::string_view text) {
    json += '"';
    const auto isPlain = [](char c) {
        return static_cast<unsigned char>(c) >= 0x20 && c != '"' && c != '\\';
    };
    while (!text.empty()) {
        const auto plain = static_cast<std::size_t>(std::ranges::find_if_not(text, isPlain) - text.begin());
        json += text.substr(0, plain);
        if (plain == text.size()) break;
        AppendEscaped(json, text[plain]);
        text.remove_prefix(plain + 1);
    }
    json += '"';
}

void JsonWriter::Value(double value) {
    WriteNumber(*this, value);
}
void JsonWriter::Value(float value) {
    WriteNumber(*this, value);
}
void JsonWriter::Value(std::string_view value) {
    std::string quoted;
    AppendQuoted(quoted, value);
    Raw(quoted);
}
void JsonWriter::Value(const DateTime& value) {
    Value(value.ToIso());
}
void JsonWriter::Signed(std::int64_t value) {
    Raw(fmt::format_int(value).c_str());
}
void JsonWriter::Unsigned(std::uint64_t value) {
    Raw(fmt::format_int(value).c_str());
}

void JsonTextWriter::StartConstructor(std::string_view name) {
    Separate();
    _text += fmt::format("new {}", name);
    // `Open` separates again, so the flag must be off, or a comma would come before the bracket.
    _afterValue = false;
    Open('(');
}

void JsonTextWriter::PropertyName(std::string_view name) {
    Separate();
    AppendQuoted(_text, name);
    _text += ':';
    _afterValue = false;
}

void JsonTextWriter::Raw(std::string_view json) {
    Separate();
    _text += json;
    _afterValue = true;
}

// In {"a":1,"b":2} the flag is off after the first colon and on after 1, so the second name gets
// the comma.
void JsonTextWriter::Separate() {
    if (_afterValue) _text += ',';
}

void JsonTextWriter::Open(char bracket) {
    Separate();
    _text += bracket;
    _afterValue = false;
}

// A closed object or list counts as a value, so an item after it gets a comma; none is written
// before the bracket itself.
void JsonTextWriter::Close(char bracket) {
    _text += bracket;
    _afterValue = true;
}

}  // namespace engine
