#pragma once

#include <charconv>
#include <fmt/format.h>
#include <fmt/ranges.h>
#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Node.h"

// Helpers for whole lists, and for maps whose values are parts of a view.
namespace core {

// Makes "a;b;c", the form in which lists are stored.
template <class List>
std::string ListToString(const List& list) {
    return fmt::format("{}", fmt::join(list, ";"));
}

// Reads such a text. The empty text is the empty list; otherwise empty parts are kept.
inline std::vector<std::string> StringToList(std::string_view text) {
    return text.empty() ? std::vector<std::string>() : engine::Split(text, ";");
}

// Reads such a text as numbers. A part that is no number of this type throws.
template <class Number>
std::vector<Number> StringToList(std::string_view text) {
    std::vector<Number> numbers;
    for (const std::string& part : StringToList(text)) {
        const char* end = part.data() + part.size();
        const auto read = std::from_chars(part.data(), end, numbers.emplace_back());
        if (read.ec != std::errc() || read.ptr != end) throw std::invalid_argument("no number: " + part);
    }
    return numbers;
}

// Returns a random item. The list must not be empty.
template <class List>
auto& GetRandom(List& list) {
    const int count = static_cast<int>(list.size());
    return list.at(count == 1 ? 0 : engine::Random::Shared().Range(0, count));
}

// Hides the nodes of all these components.
template <class Component>
void DisableAll(const std::vector<engine::Ref<Component>>& components) {
    for (const auto& component : components) component->GetNode().SetActive(false);
}
template <class Map>
void DisableAll(const Map& components) {
    for (const auto& [key, component] : components) component->GetNode().SetActive(false);
}

// Shows the component under the key and hides all others. A missing key throws.
template <class Map>
void SetActiveOnly(const Map& components, const typename Map::key_type& key) {
    const auto& chosen = components.at(key);
    DisableAll(components);
    chosen->GetNode().SetActive(true);
}

}  // namespace core
