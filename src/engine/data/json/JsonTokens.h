#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/data/json/JsonReader.h"

namespace engine {

// All tokens of a text, up to the place where it ends or is no JSON any more. The reader steps through them.
struct JsonTokens {
    struct Token {
        JsonToken type;
        union {
            std::int64_t integer;
            double number;
            bool boolean;
            std::size_t textStart;
        };
        std::size_t textLength = 0;
    };

    void Add(JsonToken type) { list.push_back({.type = type, .integer = 0}); }
    void AddInteger(std::int64_t value) { list.push_back({.type = JsonToken::Integer, .integer = value}); }
    void AddNumber(double value) { list.push_back({.type = JsonToken::Float, .number = value}); }
    void AddBoolean(bool value) { list.push_back({.type = JsonToken::Boolean, .boolean = value}); }
    void AddText(JsonToken type, std::string_view value) {
        list.push_back({.type = type, .textStart = texts.size(), .textLength = value.size()});
        texts += value;
    }
    std::string_view TextOf(const Token& token) const {
        return std::string_view(texts).substr(token.textStart, token.textLength);
    }

    std::vector<Token> list;
    std::string texts;
    std::string fault;  // why the text is no JSON from here on; empty when it just ends
};

JsonTokens ReadTokens(std::string_view text);

}  // namespace engine
