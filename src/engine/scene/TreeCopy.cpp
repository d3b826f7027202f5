/*
 * Copies a tree in two passes. CopyNode makes the nodes and bare components and notes each copy in
 * its source's _twin; CopyFields then copies the fields, so that references within the tree can be
 * led to the twins. MakeAlive injects the finished copy before it may become active.
 */
#include "engine/scene/TreeCopy.h"

#include "engine/scene/Classes.h"
#include "engine/scene/World.h"

namespace engine {

Node& TreeCopy::Make(const Node& source, Node* parent) {
    TreeCopy copy;
    Node& root = copy.CopyNode(source, parent);
    copy.CopyFields();
    return root;
}

Node& TreeCopy::CopyNode(const Node& source, Node* parent) {
    Node* node = new Node();
    source._twin = node;
    _nodes.push_back(&source);
    node->_name = source._name;
    node->_isActiveInItself = source._isActiveInItself;
    // True for the first node alone, the root of the copy.
    node->_isHeld = _nodes.size() == 1;
    node->_parent = parent;
    if (parent) parent->_children.push_back(node);
    node->CopyPlace(source);

    node->_components.reserve(source._components.size());
    for (const Component* component : source._components) {
        if (component->HasEnded()) continue;
        if (!component->_class) component->_class = &ClassOf(*component);
        auto* copy = static_cast<Component*>(component->_class->make());
        copy->_class = component->_class;
        copy->_isEnabled = component->_isEnabled;
        component->_twin = copy;
        _components.push_back(component);
        node->Attach(*copy);
    }
    node->_children.reserve(source._children.size());
    for (const Node* child : source._children) CopyNode(*child, node);
    return *node;
}

void TreeCopy::CopyFields() {
    for (const Component* component : _components) component->_class->copy(*component, *component->_twin);
    // Twins are cleared after the last field is copied, as a reference may lead to any part. One
    // left behind would draw later copies to this tree.
    for (const Component* component : _components) component->_twin = nullptr;
    for (const Node* node : _nodes) node->_twin = nullptr;
}

Node& TreeCopy::MakeAlive(const Node& source, Container& container, Node* parent) {
    Node& node = Make(source, parent);
    if (!parent) {
        node._isRoot = true;
        node.Siblings().push_back(&node);
    }
    try {
        node.Inject(container);
    } catch (...) {
        // A copy that could not be injected is still held when it is destroyed.
        node.Destroy();
        throw;
    }
    node._isHeld = false;
    node.FollowActivity();
    node.TellParent();
    return node;
}

}  // namespace engine
