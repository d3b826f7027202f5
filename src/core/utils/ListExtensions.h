#pragma once

#include "engine/base/Random.h"
#include "engine/scene/Node.h"

// What is done with whole lists, and with maps to the parts of a view.
namespace core {

// Any item, by chance. There must be one.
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

// Shows the one under the key and no other. A missing key throws.
template <class Map>
void SetActiveOnly(const Map& components, const typename Map::key_type& key) {
    const auto& chosen = components.at(key);
    DisableAll(components);
    chosen->GetNode().SetActive(true);
}

}  // namespace core
