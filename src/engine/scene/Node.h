#pragma once

#include <concepts>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/Rectangle.h"

namespace engine {

// A thing in the scene: a name, a place in the tree and on the screen, and components that make it something.
class Node final : public Rectangle {
public:
    // Creates a node that is active at once. Without a parent it is a root of the world.
    static Node& Create(std::string name, Node* parent = nullptr);

    const std::string& Name() const { return _name; }
    void SetName(std::string name) { _name = std::move(name); }

    bool IsActiveInItself() const { return _isActiveInItself; }
    bool IsActiveInHierarchy() const { return _isActiveInHierarchy; }
    void SetActive(bool isActive);

    Node* Parent() const { return _parent; }
    // Returns a copy of the list, so that a loop over it may move and destroy children. Code that runs in
    // each frame should use `Child`.
    std::vector<Node*> Children() const { return _children; }
    int ChildCount() const { return static_cast<int>(_children.size()); }
    Node& Child(int index) const { return *_children.at(static_cast<std::size_t>(index)); }
    int SiblingIndex() const;
    // An index past the end means the last place.
    void SetSiblingIndex(int index);
    // Returns whether this is the other node or lies somewhere below it.
    bool IsWithin(const Node& other) const;

    enum class Keep {
        Values,    // anchored position, rotation and scale stay as numbers
        Pose,      // the node keeps its position, size and rotation in the world
        Position,  // only its position in the world stays
    };
    void SetParent(Node* parent, Keep keep = Keep::Values);
    // Lets a root stay when its scene ends.
    void SurviveScenes();
    bool SurvivesScenes() const { return _survivesScenes; }

    // Takes the node with all below it out of the world at once. The memory stays until the end of the frame,
    // so code of its own that runs right now may finish.
    void Destroy();

    // Returns the first component of this node that is a T. T may be an interface.
    template <class T>
    T* Find() const {
        for (Component* component : _components) {
            auto* found = dynamic_cast<T*>(component);
            if (found && !component->HasEnded()) return found;
        }
        return nullptr;
    }
    // Returns the first T on this node or, if there is none, on the nearest node above that has one.
    template <class T>
    T* FindUp() const {
        for (const Node* node = this; node; node = node->_parent) {
            if (T* found = node->Find<T>()) return found;
        }
        return nullptr;
    }
    enum class Among { All, Active };
    // Returns the first T on this node or below, in tree order.
    template <class T>
    T* FindDown(Among among = Among::All) const {
        if (among == Among::Active && !_isActiveInHierarchy) return nullptr;
        if (T* found = Find<T>()) return found;
        for (const Node* child : _children) {
            if (T* found = child->FindDown<T>(among)) return found;
        }
        return nullptr;
    }
    template <class T>
    std::vector<T*> FindAll() const {
        std::vector<T*> found;
        Collect(found);
        return found;
    }
    template <class T>
    std::vector<T*> FindAllDown(Among among = Among::All) const {
        std::vector<T*> found;
        CollectDown(among, found);
        return found;
    }

    // Returns the first node here or below with this name, or null. "action/icon" is the icon below the first
    // "action".
    Node* FindNode(std::string_view name, Among among = Among::All);

    // Makes a copy of this node with all below it, injected before it becomes active.
    Node& Clone(Container& container, Node* parent) const;
    // Gives all components here and below their services. Installers among them first fill a scope for their
    // node and all below it.
    void Inject(Container& container);
    // Returns the scope that installers here or, if there are none, on the nearest node above have filled, or
    // null.
    Container* Scope() const;

    template <std::derived_from<Component> T>
    T& Add() {
        T* component = new T();
        Attach(*component);
        return *component;
    }
    const std::vector<Component*>& Components() const { return _components; }

private:
    friend class Component;
    friend class DrawOrder;
    friend class Rectangle;
    friend class TemplateReader;
    friend class TreeCopy;
    friend class World;
    Node();
    ~Node() override;

    template <class T>
    void Collect(std::vector<T*>& found) const {
        for (Component* component : _components) {
            auto* match = dynamic_cast<T*>(component);
            if (match && !component->HasEnded()) found.push_back(match);
        }
    }
    template <class T>
    void CollectDown(Among among, std::vector<T*>& found) const {
        if (among == Among::Active && !_isActiveInHierarchy) return;
        Collect(found);
        for (const Node* child : _children) child->CollectDown(among, found);
    }

    void Attach(Component& component);
    // The list in which this node stands: its parent's children or the world's roots.
    std::vector<Node*>& Siblings() const;
    // Brings the whole subtree in line with the active flags and calls the hooks that this needs.
    void FollowActivity();
    void CallDestroyed();
    void EndLifetimes();
    void CallResized();
    void CallParentChanged();
    void TellParent();
    void CallActive(Component::Hook hook);
    template <class Step>
    void ForChildren(const Step& step);

    std::string _name;
    Node* _parent = nullptr;
    std::vector<Node*> _children;
    std::vector<Component*> _components;
    std::unique_ptr<Container> _scope;  // of a view with installers; it outlives the components
    mutable Node* _twin = nullptr;      // the copy, while the tree is copied
    bool _isActiveInItself = true;
    bool _isActiveInHierarchy = false;
    bool _isRoot = false;  // of the world; the models of templates are none
    bool _isHeld = false;  // while it is being filled and injected
    bool _isEnding = false;
    bool _survivesScenes = false;
};

}  // namespace engine
