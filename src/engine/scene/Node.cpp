/*
 * Keeps the tree of nodes and lets components follow what happens to it. Creating, moving and
 * ending a node change the list from Siblings, bring activity in line through FollowActivity, and
 * report to the parent through TellParent. FollowActivity compares the wanted state with the
 * current one and passes a change on to the components and then the children. Hooks run in the
 * middle of these steps and may change the same lists, so the loops that call them go by index and
 * read the size anew. Destroy ends a node in stages and leaves its memory to the World.
 */
#include "engine/scene/Node.h"

#include <algorithm>

#include "engine/container/Container.h"
#include "engine/container/Installer.h"
#include "engine/scene/Changes.h"
#include "engine/scene/TreeCopy.h"
#include "engine/scene/World.h"

namespace engine {

Node::Node() = default;

// A child does not take itself out of this list when deleted, so the loop is undisturbed. The
// scope is a member and goes after this body, thus after the components.
Node::~Node() {
    for (const Node* child : _children) delete child;
    for (const Component* component : _components) delete component;
}

Node& Node::Create(std::string name, Node* parent) {
    Node* node = new Node();
    node->_name = std::move(name);
    node->_parent = parent;
    // This must be set before FollowActivity, which lets a node without a parent be active only if
    // it is a root.
    node->_isRoot = !parent;
    node->Siblings().push_back(node);
    node->Place();
    node->FollowActivity();
    node->TellParent();
    return *node;
}

void Node::SetActive(bool isActive) {
    if (isActive == _isActiveInItself) return;
    _isActiveInItself = isActive;
    FollowActivity();
    TellParent();
}

Node* Node::FindNode(std::string_view name, Among among) {
    if (among == Among::Active && !_isActiveInHierarchy) return nullptr;
    if (const std::size_t slash = name.find('/'); slash != std::string_view::npos) {
        Node* outer = FindNode(name.substr(0, slash), among);
        return outer ? outer->FindNode(name.substr(slash + 1), among) : nullptr;
    }
    if (_name == name) return this;
    for (Node* child : _children) {
        // The whole subtree of one child is searched before the next child, so a deep match in the
        // first wins over a near one in the second.
        if (Node* found = child->FindNode(name, among)) return found;
    }
    return nullptr;
}

std::vector<Node*>& Node::Siblings() const {
    return _parent ? _parent->_children : World::Current()._roots;
}

// Gives the size of the list, one past the last place, when the node is no longer in it.
int Node::SiblingIndex() const {
    const auto& siblings = Siblings();
    return static_cast<int>(std::ranges::find(siblings, this) - siblings.begin());
}

void Node::SetSiblingIndex(int index) {
    auto& siblings = Siblings();
    const int from = SiblingIndex();
    const int last = static_cast<int>(siblings.size()) - 1;
    const int to = std::clamp(index, 0, last);
    if (from == to || from > last) return;
    siblings.erase(siblings.begin() + from);
    // The index counts in the list without this node: moving A to 2 in A, B, C leaves B, C and
    // then gives B, C, A.
    siblings.insert(siblings.begin() + to, this);
    TellParent();
}

bool Node::IsWithin(const Node& other) const {
    const Node* node = this;
    while (node && node != &other) node = node->_parent;
    return node;
}

void Node::SetParent(Node* parent, Keep keep) {
    if (parent == _parent || _isEnding) return;
    if (parent && parent->IsWithin(*this)) throw std::logic_error("'" + _name + "' cannot lie inside itself");
    // These are taken before the move, while they still follow from the old parent.
    const Vector2 position = Position();
    const float rotation = Rotation();
    const Vector2 scale = Scale();

    std::erase(Siblings(), this);
    // _parent is still the old one here, so its components hear that the child left; the call at
    // the end tells the new one.
    TellParent();
    _parent = parent;
    _isRoot = !parent;
    Siblings().push_back(this);
    Place();
    if (keep == Keep::Pose) {
        const Vector2 outer = parent ? parent->Scale() : Vector2{1, 1};
        // A world scale of 6 under a parent of scale 2 becomes a local 3. If the parent's scale is
        // zero on either axis, the local scale stays as it is, since the division has no useful
        // result.
        if (outer.x != 0 && outer.y != 0) SetLocalScale(scale / outer);
        SetRotation(rotation);
    }
    if (keep != Keep::Values) SetPosition(position);

    FollowActivity();
    if (_isActiveInHierarchy) CallParentChanged();
    TellParent();
}

void Node::SurviveScenes() {
    // The node becomes a root first, since below a parent it would share that parent's end.
    SetParent(nullptr, Keep::Pose);
    _survivesScenes = true;
}

void Node::Destroy() {
    if (_isEnding) return;
    // From here on a second Destroy out of a hook returns at once, and FollowActivity counts the
    // node as inactive, which turns off all below it before CallDestroyed runs.
    _isEnding = true;
    FollowActivity();
    CallDestroyed();
    EndLifetimes();
    // The node leaves the list only after its hooks, so they still find it in its place.
    std::erase(Siblings(), this);
    TellParent();
    World::Current().DeleteLater(*this);
}

Node& Node::Clone(Container& container, Node* parent) const {
    return TreeCopy::MakeAlive(*this, container, parent);
}

void Node::Inject(Container& container) {
    const std::vector<IInstaller*> installers = FindAll<IInstaller>();
    const bool opensScope = !installers.empty() && !_scope;
    if (opensScope) {
        _scope = std::make_unique<Container>(&container);
        for (IInstaller* installer : installers) {
            // Installers get their services from the outer container, since the new scope is still
            // being filled by them.
            dynamic_cast<Component&>(*installer).Inject(container);
            installer->InstallBindings(*_scope);
        }
    }
    // A scope from an earlier call is used again, but it is not started or added to the world a
    // second time.
    Container& scope = _scope ? *_scope : container;
    for (std::size_t i = 0; i < _components.size(); ++i) _components[i]->Inject(scope);
    for (std::size_t i = 0; i < _children.size(); ++i) _children[i]->Inject(scope);
    if (!opensScope) return;
    _scope->Start();
    World::Current().AddScope(*this);
}

Container* Node::Scope() const {
    const Node* node = this;
    while (node && !node->_scope) node = node->_parent;
    return node ? node->_scope.get() : nullptr;
}

void Node::Attach(Component& component) {
    component._node = this;
    _components.push_back(&component);
    // On an inactive node the hooks wait; FollowActivity calls them when the node becomes active.
    if (!_isActiveInHierarchy) return;
    component.CallCreated();
    component.FollowActivity();
}

// Hooks may move and end the nodes of the list while it is walked. Then the walk begins again, so each step
// must do nothing where it was done already.
template <class Step>
void Node::ForChildren(const Step& step) {
    for (std::size_t i = 0; i < _children.size();) {
        Node* child = _children[i];
        step(*child);
        // If the step on B removes A from A, B, C, place 1 now holds C instead of B, and the walk
        // starts over at 0. Going on would skip C.
        i = i < _children.size() && _children[i] == child ? i + 1 : 0;
    }
}

// Hooks may change everything, this node's own activity included, so the flags are read anew at each step.
void Node::FollowActivity() {
    // The parent's flag is enough, since it already sums up all nodes above. A template's model
    // has neither a parent nor the root mark and so stays inactive.
    const bool isActive =
        _isActiveInItself && !_isEnding && !_isHeld && (_parent ? _parent->_isActiveInHierarchy : _isRoot);
    if (isActive == _isActiveInHierarchy) return;
    _isActiveInHierarchy = isActive;
    // All components are created before the first is enabled. The flag in the condition stops this
    // when a hook turns the node off, and skips it when the node is being turned off.
    for (std::size_t i = 0; _isActiveInHierarchy && i < _components.size(); ++i)
        _components[i]->CallCreated();
    for (std::size_t i = 0; i < _components.size(); ++i) _components[i]->FollowActivity();
    ForChildren([](Node& child) { child.FollowActivity(); });
}

void Node::CallDestroyed() {
    for (std::size_t i = 0; i < _components.size(); ++i) _components[i]->CallDestroyed();
    ForChildren([](Node& child) { child.CallDestroyed(); });
}

// This runs after all hooks, so that the hooks can still reach every node and component.
void Node::EndLifetimes() {
    _isEnding = true;
    // Children end before the components of this node, and the scope ends last, after those that
    // may use its services.
    ForChildren([](Node& child) { child.EndLifetimes(); });
    for (std::size_t i = 0; i < _components.size(); ++i) _components[i]->EndLifetime();
    EndLifetime();
    if (_scope) World::Current().EndScope(*this);
}

void Node::CallActive(Component::Hook hook) {
    if (!_isActiveInHierarchy) return;
    for (std::size_t i = 0; i < _components.size(); ++i) {
        // The component's own flag is read just before its call, so one that an earlier hook
        // turned off is left out.
        if (_components[i]->_isActive) _components[i]->Call(hook);
    }
}

void Node::CallResized() {
    CallActive(&Component::WhenResized);
    if (_parent) _parent->CallActive(&Component::WhenChildrenChanged);
    ForChildren([](Node& child) { child.Place(); });
}

void Node::CallParentChanged() {
    CallActive(&Component::WhenParentChanged);
    for (std::size_t i = 0; i < _children.size(); ++i) _children[i]->CallParentChanged();
}

void Node::TellParent() {
    // This also moves for roots, which have no parent to tell, so that drawing takes up the new
    // order.
    ++changes.order;
    if (_parent) _parent->CallActive(&Component::WhenChildrenChanged);
}

}  // namespace engine
