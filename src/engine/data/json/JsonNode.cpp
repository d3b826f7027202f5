#include "engine/data/json/JsonNode.h"

#include "engine/base/Numbers.h"
#include "engine/base/Text.h"
#include "engine/data/json/Json.h"

namespace engine {

namespace {

Json WithoutFractions(const Json& tree) {
    if (tree.IsObject()) {
        Json::Object members;
        for (const auto& [name, value] : tree.Members()) members.Append(name, WithoutFractions(value));
        return members;
    }
    if (tree.IsArray()) {
        Json::Array items;
        for (const Json& item : tree.Items()) items.push_back(WithoutFractions(item));
        return items;
    }
    const bool isFraction = tree.IsNumber() && !tree.IsInteger();
    const auto whole = isFraction ? ParseInt64(ShortText(tree.As<double>())) : std::nullopt;
    return whole ? Json(*whole) : tree;
}

}  // namespace

JsonNode JsonNode::Parse(std::string_view text) {
    if (text.empty()) return JsonNode(State::None);
    return JsonNode(std::make_shared<const Json>(Json::Parse(text)));
}

JsonNode JsonNode::At(const Json* part) const {
    return part ? JsonNode(std::shared_ptr<const Json>(_json, part)) : JsonNode(State::Missing);
}

void JsonNode::CheckReadable() const {
    if (_state == State::None) throw JsonError("there is no node to read from");
}

JsonNode JsonNode::operator[](std::string_view key) const {
    CheckReadable();
    if (!_json) return JsonNode(State::Missing);
    if (_json->IsObject()) return At(_json->Find(key));
    return JsonNode(_json->IsArray() ? State::Missing : State::None);
}

JsonNode JsonNode::operator[](int index) const {
    CheckReadable();
    if (!_json) return JsonNode(State::Missing);
    if (!_json->IsArray() && !_json->IsObject()) return JsonNode(State::None);
    const std::vector<JsonNode> children = Children();
    const bool exists = index >= 0 && index < static_cast<int>(children.size());
    return exists ? children[index] : JsonNode(State::Missing);
}

std::string JsonNode::Value() const {
    CheckReadable();
    if (!_json || _json->IsArray() || _json->IsObject()) return {};
    if (_json->IsBoolean()) return _json->As<bool>() ? "true" : "false";
    return _json->As<std::string>();
}

int JsonNode::AsInt() const {
    return ParseInt(Value()).value_or(0);
}
float JsonNode::AsFloat() const {
    return ParseFloat(Value()).value_or(0);
}
bool JsonNode::AsBool() const {
    const std::string value = Value();
    return !value.empty() && ToLowerAscii(Trim(value)) != "false";
}

JsonNode JsonNode::AsArray() const {
    CheckReadable();
    if (!_json) return JsonNode(std::make_shared<const Json>(Json::Array()));
    return _json->IsArray() ? *this : JsonNode(State::None);
}
JsonNode JsonNode::AsObject() const {
    CheckReadable();
    if (!_json) return JsonNode(std::make_shared<const Json>(Json::Object()));
    return _json->IsObject() ? *this : JsonNode(State::None);
}

std::vector<JsonNode> JsonNode::Children() const {
    CheckReadable();
    std::vector<JsonNode> children;
    if (_json && _json->IsArray()) {
        for (const Json& item : _json->Items()) children.push_back(At(&item));
    }
    for (auto& [name, child] : Members()) children.push_back(std::move(child));
    return children;
}

std::vector<std::pair<std::string, JsonNode>> JsonNode::Members() const {
    CheckReadable();
    std::vector<std::pair<std::string, JsonNode>> members;
    if (!_json || !_json->IsObject()) return members;
    for (const auto& [name, value] : _json->Members()) members.emplace_back(name, At(&value));
    return members;
}

int JsonNode::Count() const {
    return static_cast<int>(Children().size());
}

std::string JsonNode::ToText(const Json& tree) {
    return WithoutFractions(tree).ToText();
}

}  // namespace engine
