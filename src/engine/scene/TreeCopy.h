#pragma once

#include <concepts>
#include <utility>
#include <vector>

#include "engine/scene/Node.h"

namespace engine {

// Copies a node with all below it. References from one part of the tree to another lead to the copy's parts;
// those to the outside stay.
class TreeCopy {
public:
    // The copy stays inactive, whatever its flag says, and without a parent it is no part of the world.
    static Node& Make(const Node& source, Node* parent);
    // Injects the copy and then lets it be active.
    static Node& MakeAlive(const Node& source, Container& container, Node* parent);

    // Redirects a reference in a component that has just been copied to the copy of its target.
    template <class T>
    static void Follow(Ref<T>& reference) {
        T* target = reference.Get();
        if (!target) return;
        if constexpr (std::same_as<T, Node>) {
            if (target->_twin) reference = target->_twin;
        } else if constexpr (std::derived_from<T, Component>) {
            if (target->_twin) reference = static_cast<T*>(target->_twin);
        } else if (const auto* component = dynamic_cast<const Component*>(target)) {
            if (component->_twin) reference = dynamic_cast<T*>(component->_twin);
        }
    }

private:
    friend class TemplateReader;

    Node& CopyNode(const Node& source, Node* parent);
    void CopyFields();

    std::vector<const Node*> _nodes;
    std::vector<const Component*> _components;
};

}  // namespace engine
