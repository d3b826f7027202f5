#pragma once

#include <cstdint>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>

namespace engine {

class Json;

// Thrown for a text that is not JSON, or does not hold what its reader needs.
class JsonError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

enum class JsonToken {
    None,
    StartObject,
    StartArray,
    PropertyName,
    Integer,
    Float,
    String,
    Boolean,
    Null,
    EndObject,
    EndArray
};

struct JsonTokens;

// Steps through a JSON text token by token; a fault in the text is thrown when the reader gets there.
//
// A typed read starts on the first token of a value and leaves the reader on its last one.
class JsonReader {
public:
    explicit JsonReader(std::string_view text);
    // Steps through a text that was parsed before.
    static JsonReader Over(const Json& tree);

    // Goes to the next token. Returns false where the text ends, also when it ends too early.
    bool Read();
    // Moves from a start token to the matching end, or from a member's name over its value. On a scalar it
    // does nothing.
    void Skip();

    JsonToken TokenType() const { return _type; }
    // The token's value: text, number, boolean or nothing.
    Json Value() const;
    // Returns the text of a name or a string, which lives as long as the reader.
    std::string_view Text() const;
    // Returns where the reader stands: "state.notes[3]".
    std::string Path() const;

private:
    explicit JsonReader(std::shared_ptr<const JsonTokens> tokens) : _tokens(std::move(tokens)) {}

    std::shared_ptr<const JsonTokens> _tokens;
    std::size_t _next = 0;
    JsonToken _type = JsonToken::None;
};

}  // namespace engine
