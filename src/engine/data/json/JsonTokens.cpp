/*
 * Parses a whole text at once into a flat token list, by way of the event interface of
 * nlohmann::json. An event of `Listener` appends one token or stops the parser by returning false;
 * the tokens gathered until then remain, so a reader can still step through the part before a
 * fault.
 */
#include "engine/data/json/JsonTokens.h"

#include <limits>
#include <nlohmann/json.hpp>

namespace engine {

namespace {

// Texts come from outside, and trees of them are walked and freed recursively.
constexpr int MaxDepth = 256;

// Receives what the parser reports while it reads a text from start to end.
class Listener {
public:
    Listener(JsonTokens& tokens, std::size_t length) : _tokens(tokens), _length(length) {}

    bool null() { return Take(JsonToken::Null); }
    bool boolean(bool value) {
        _tokens.AddBoolean(value);
        return true;
    }
    bool number_integer(std::int64_t value) {
        _tokens.AddInteger(value);
        return true;
    }
    // The parser reports integers without a minus sign here. Up to 9223372036854775807 they stay
    // integers; 9223372036854775808 no longer fits `std::int64_t` and becomes a floating-point
    // number, and larger ones may be rounded.
    bool number_unsigned(std::uint64_t value) {
        if (value <= static_cast<std::uint64_t>(std::numeric_limits<std::int64_t>::max())) {
            return number_integer(static_cast<std::int64_t>(value));
        }
        _tokens.AddNumber(static_cast<double>(value));
        return true;
    }
    bool number_float(double value, const std::string&) {
        _tokens.AddNumber(value);
        return true;
    }
    bool string(const std::string& value) {
        _tokens.AddText(JsonToken::String, value);
        return true;
    }
    bool binary(const nlohmann::json::binary_t&) { return false; }
    bool key(const std::string& value) {
        _tokens.AddText(JsonToken::PropertyName, value);
        return true;
    }
    bool start_object(std::size_t) { return Enter(JsonToken::StartObject); }
    bool end_object() { return Leave(JsonToken::EndObject); }
    bool start_array(std::size_t) { return Enter(JsonToken::StartArray); }
    bool end_array() { return Leave(JsonToken::EndArray); }

    bool parse_error(std::size_t position, const std::string&, const nlohmann::json::exception& error) {
        // Text after a complete top-level value is an error, even if that text is cut short.
        const bool isCut = position > _length && (_depth > 0 || _tokens.list.empty());
        // For `[1,`, with length 3, the end is reported at position 4 while one bracket is open,
        // so no fault is set and the list just ends.
        if (!isCut) _tokens.fault = error.what();
        return false;
    }

private:
    bool Take(JsonToken type) {
        _tokens.Add(type);
        return true;
    }
    bool Enter(JsonToken type) {
        // The 256th level passes; the 257th stops the parser and leaves no token.
        if (++_depth > MaxDepth) {
            _tokens.fault = "nested too deeply";
            return false;
        }
        return Take(type);
    }
    bool Leave(JsonToken type) {
        --_depth;
        return Take(type);
    }

    JsonTokens& _tokens;
    std::size_t _length;
    int _depth = 0;
};

}  // namespace

JsonTokens ReadTokens(std::string_view text) {
    JsonTokens tokens;
    Listener listener(tokens, text.size());
    // The returned success flag is not needed: a failure shows in `tokens.fault` or in a list that
    // ends early.
    nlohmann::json::sax_parse(text.begin(), text.end(), &listener);
    return tokens;
}

}  // namespace engine
