#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

class Json;

// Reads settings that people edit by hand: a missing or odd value reads as nothing, 0, false or an empty list
// and never fails. Saved data is read strictly, by `Json` and `JsonSerializer`.
//
//     const JsonNode root = JsonNode::Parse(text);
//     _days = root["reward"]["days"].AsInt();
class JsonNode {
public:
    // An empty text gives no node; what is not JSON throws `JsonError`.
    static JsonNode Parse(std::string_view text);

    // This is false for a missing member or element, and for no node at all.
    explicit operator bool() const { return _json != nullptr; }

    // Returns a member or an element. Nothing can be looked up in a single value: that gives no node, and
    // reading from no node throws.
    JsonNode operator[](std::string_view key) const;
    JsonNode operator[](const char* key) const { return (*this)[std::string_view(key)]; }
    JsonNode operator[](int index) const;

    // Returns the text of a single value, or a number in its shortest form. Lists and objects give an empty
    // text.
    std::string Value() const;
    int AsInt() const;      // 0 when the text is no integer: "2.5"
    float AsFloat() const;  // 0 when the text is no number: "1,5"
    bool AsBool() const;    // true for any text but "" and "false"

    // Returns this node if it is a list or an object, an empty one if it is missing, else no node.
    JsonNode AsArray() const;
    JsonNode AsObject() const;

    // Returns the elements of a list, or the values of an object's members in their order.
    std::vector<JsonNode> Children() const;
    std::vector<std::pair<std::string, JsonNode>> Members() const;
    int Count() const;

    // Writes a tree as hand-edited settings are written: 20, where saved data has 20.0.
    static std::string ToText(const Json& tree);

private:
    enum class State { None, Missing, Present };

    explicit JsonNode(State state) : _state(state) {}
    explicit JsonNode(std::shared_ptr<const Json> json) : _json(std::move(json)), _state(State::Present) {}
    JsonNode At(const Json* part) const;
    void CheckReadable() const;

    std::shared_ptr<const Json> _json;  // shares the whole tree
    State _state = State::None;
};

}  // namespace engine
