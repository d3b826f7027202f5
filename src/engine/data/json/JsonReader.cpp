#include "engine/data/json/JsonReader.h"

#include <fmt/format.h>
#include <vector>

#include "engine/data/json/Json.h"
#include "engine/data/json/JsonTokens.h"

namespace engine {

namespace {

void AddTokens(JsonTokens& tokens, const Json& json) {
    if (json.IsObject()) {
        tokens.Add(JsonToken::StartObject);
        for (const auto& [name, value] : json.Members()) {
            tokens.AddText(JsonToken::PropertyName, name);
            AddTokens(tokens, value);
        }
        tokens.Add(JsonToken::EndObject);
    } else if (json.IsArray()) {
        tokens.Add(JsonToken::StartArray);
        for (const Json& item : json.Items()) AddTokens(tokens, item);
        tokens.Add(JsonToken::EndArray);
    } else if (json.IsText()) {
        tokens.AddText(JsonToken::String, json.As<std::string>());
    } else if (json.IsInteger()) {
        tokens.AddInteger(json.As<std::int64_t>());
    } else if (json.IsNumber()) {
        tokens.AddNumber(json.As<double>());
    } else if (json.IsBoolean()) {
        tokens.AddBoolean(json.As<bool>());
    } else {
        tokens.Add(JsonToken::Null);
    }
}

bool IsStart(JsonToken type) {
    return type == JsonToken::StartObject || type == JsonToken::StartArray;
}
bool IsEnd(JsonToken type) {
    return type == JsonToken::EndObject || type == JsonToken::EndArray;
}

}  // namespace

JsonReader::JsonReader(std::string_view text)
    : _tokens(std::make_shared<const JsonTokens>(ReadTokens(text))) {}

JsonReader JsonReader::Over(const Json& tree) {
    auto tokens = std::make_shared<JsonTokens>();
    AddTokens(*tokens, tree);
    return JsonReader(std::move(tokens));
}

bool JsonReader::Read() {
    if (_next < _tokens->list.size()) {
        _type = _tokens->list[_next++].type;
        return true;
    }
    if (!_tokens->fault.empty()) throw JsonError(fmt::format("{} at {}", _tokens->fault, Path()));
    _type = JsonToken::None;
    return false;
}

void JsonReader::Skip() {
    if (_type == JsonToken::PropertyName) Read();
    if (!IsStart(_type)) return;
    for (int depth = 1; depth > 0;) {
        if (!Read()) throw JsonError(fmt::format("Unexpected end of JSON at {}", Path()));
        depth += IsStart(_type) ? 1 : IsEnd(_type) ? -1 : 0;
    }
}

Json JsonReader::Value() const {
    if (_type == JsonToken::None) return {};
    const JsonTokens::Token& token = _tokens->list[_next - 1];
    switch (token.type) {
        case JsonToken::PropertyName:
        case JsonToken::String:
            return _tokens->TextOf(token);
        case JsonToken::Integer:
            return token.integer;
        case JsonToken::Float:
            return token.number;
        case JsonToken::Boolean:
            return token.boolean;
        default:
            return {};
    }
}

std::string_view JsonReader::Text() const {
    const bool isText = _type == JsonToken::PropertyName || _type == JsonToken::String;
    return isText ? _tokens->TextOf(_tokens->list[_next - 1]) : std::string_view();
}

std::string JsonReader::Path() const {
    struct Level {
        bool isArray;
        int index = -1;
        std::string_view name;
    };
    std::vector<Level> levels;
    for (std::size_t i = 0; i < _next; ++i) {
        const JsonTokens::Token& token = _tokens->list[i];
        if (IsEnd(token.type)) {
            levels.pop_back();
            continue;
        }
        if (token.type == JsonToken::PropertyName) {
            levels.back().name = _tokens->TextOf(token);
            continue;
        }
        if (!levels.empty() && levels.back().isArray) ++levels.back().index;
        if (IsStart(token.type)) levels.push_back({.isArray = token.type == JsonToken::StartArray});
    }
    std::string path;
    for (const Level& level : levels) {
        if (level.isArray) {
            if (level.index >= 0) path += fmt::format("[{}]", level.index);
        } else if (!level.name.empty()) {
            path += path.empty() ? std::string(level.name) : fmt::format(".{}", level.name);
        }
    }
    return path;
}

}  // namespace engine
