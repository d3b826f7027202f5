#pragma once

#include <string_view>
#include <vector>

#include "engine/scene/Node.h"

namespace engine {

// Holds the roots of all live nodes and calls their components in each frame. There is one at a time.
class World final : public Owner {
public:
    World();
    ~World() override;
    static World& Current();

    std::vector<Node*> Roots() const { return _roots; }
    // Destroys all nodes. Call it before the services that they use end.
    void Clear();

    // Returns the first component of this kind on any active node.
    template <class T>
    T* Find() const {
        for (const Node* root : _roots) {
            if (T* found = root->FindDown<T>(Node::Among::Active)) return found;
        }
        return nullptr;
    }
    // Returns the first node of this name, in tree order.
    Node* FindNode(std::string_view name, Node::Among among = Node::Among::Active) const;

private:
    friend class Component;
    friend class DrawOrder;
    friend class Node;

    // Components in the order in which they became active. A component that leaves while the list is called
    // leaves a gap, so that nothing is skipped or called twice.
    struct Calls {
        int Component::* slot;
        std::vector<Component*> list;
        bool hasGaps = false;

        void Add(Component& component);
        void Remove(Component& component);
        void Sweep();
    };

    // These are called when a component becomes active or stops being so.
    void Enter(Component& component);
    void Leave(Component& component);
    void CallStarted();
    void CallUpdates(Calls& calls, void (Component::*hook)(), bool Component::* isWanted);
    void TickScopes();
    void AddScope(Node& node) { _scopes.push_back(&node); }
    void EndScope(Node& node);
    void DeleteLater(Node& node) { _endedNodes.push_back(&node); }
    void DeleteLater(Component& component) { _endedComponents.push_back(&component); }
    void DeleteEnded();

    std::vector<Node*> _roots;
    std::vector<Node*> _scopes;  // views with services of their own
    std::vector<Node*> _endedNodes;
    std::vector<Component*> _endedComponents;
    Calls _starts{.slot = &Component::_updateSlot};
    Calls _updates{.slot = &Component::_updateSlot};
    Calls _lateUpdates{.slot = &Component::_lateUpdateSlot};
};

}  // namespace engine
