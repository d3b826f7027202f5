/*
 * Drives the components through the steps of the frame loop, which has to exist before the world.
 * Enter puts a new component among the starts, and once started it moves to the update lists it
 * wants; Leave takes it out. Ended nodes and components wait in two lists until the commit step
 * deletes them, so they outlast the calls of the frame.
 */
#include "engine/scene/World.h"

#include <algorithm>
#include <stdexcept>

#include "engine/async/FrameLoop.h"
#include "engine/container/Container.h"

namespace engine {

namespace {

World* current = nullptr;

}  // namespace

World::World() {
    if (current) throw std::logic_error("there is a world already");
    current = this;
    FrameLoop& loop = FrameLoop::Current();
    loop.At(FrameStep::Ticks).Subscribe(this, &World::TickScopes);
    loop.At(FrameStep::Starts).Subscribe(this, &World::CallStarted);
    loop.At(FrameStep::Updates).Subscribe(this, [this] {
        CallUpdates(_updates, &Component::Update, &Component::_hasUpdate);
    });
    loop.At(FrameStep::LateUpdates).Subscribe(this, [this] {
        CallUpdates(_lateUpdates, &Component::LateUpdate, &Component::_hasLateUpdate);
    });
    loop.At(FrameStep::Commit).Subscribe(this, &World::DeleteEnded);
}

World::~World() {
    Clear();
    EndLifetime();
    // Reset last, so that Current still works for whatever ends in Clear.
    current = nullptr;
}

void World::Clear() {
    while (!_roots.empty()) _roots.back()->Destroy();
    DeleteEnded();
}

World& World::Current() {
    if (!current) throw std::logic_error("there is no world");
    return *current;
}

Node* World::FindNode(std::string_view name, Node::Among among) const {
    for (Node* root : _roots) {
        if (Node* found = root->FindNode(name, among)) return found;
    }
    return nullptr;
}

// The component keeps its own index in the slot, which makes removal possible without a search; -1
// means that it is not listed.
void World::Calls::Add(Component& component) {
    if (component.*slot >= 0) return;
    component.*slot = static_cast<int>(list.size());
    list.push_back(&component);
}

void World::Calls::Remove(Component& component) {
    if (component.*slot < 0) return;
    // Leaves a gap instead of closing up, because a loop may be walking the list by index.
    list[static_cast<std::size_t>(component.*slot)] = nullptr;
    component.*slot = -1;
    hasGaps = true;
}

void World::Calls::Sweep() {
    if (!hasGaps) return;
    hasGaps = false;
    std::erase(list, nullptr);
    // Closing gaps shifts the rest: in [A, null, C] the slot of C goes from 2 to 1.
    for (std::size_t i = 0; i < list.size(); ++i) list[i]->*slot = static_cast<int>(i);
}

void World::Enter(Component& component) {
    if (!component._wasStarted) {
        _starts.Add(component);
        return;
    }
    if (component._hasUpdate) _updates.Add(component);
    if (component._hasLateUpdate) _lateUpdates.Add(component);
}

void World::Leave(Component& component) {
    (component._wasStarted ? _updates : _starts).Remove(component);
    _lateUpdates.Remove(component);
}

void World::CallStarted() {
    // Components added during the loop lie beyond this count and wait for the next round.
    const std::size_t count = _starts.list.size();
    for (std::size_t i = 0; i < count; ++i) {
        Component* component = _starts.list[i];
        if (!component) continue;
        // Taken out and marked before the hook runs, so an Enter during the hook leads to the
        // update lists. The Enter below then adds nothing twice.
        _starts.Remove(*component);
        component->_wasStarted = true;
        component->Call(&Component::WhenStarted);
        if (component->_isActive) Enter(*component);
    }
    _starts.Sweep();
}

void World::CallUpdates(Calls& calls, void (Component::*hook)(), bool Component::* isWanted) {
    const std::size_t count = calls.list.size();
    for (std::size_t i = 0; i < count; ++i) {
        Component* component = calls.list[i];
        if (!component) continue;
        component->Call(hook);
        // Checked after the call, so a component whose flag is cleared by then is not called
        // again.
        if (!(component->*isWanted)) calls.Remove(*component);
    }
    calls.Sweep();
}

void World::TickScopes() {
    // Goes by index and reads the size anew, since a tick may add scopes.
    for (std::size_t i = 0; i < _scopes.size(); ++i) {
        if (!_scopes[i]->_isEnding) _scopes[i]->_scope->Tick();
    }
}

void World::EndScope(Node& node) {
    std::erase(_scopes, &node);
    node._scope->End();
}

void World::DeleteEnded() {
    // Destructors may end further objects.
    while (!_endedNodes.empty() || !_endedComponents.empty()) {
        // Both lists are emptied before anything is deleted, so what destructors add falls to the
        // next round. Components go before nodes because their node is still used here.
        const auto nodes = std::exchange(_endedNodes, {});
        for (const Component* component : std::exchange(_endedComponents, {})) {
            std::erase(component->_node->_components, component);
            delete component;
        }
        for (const Node* node : nodes) delete node;
    }
}

}  // namespace engine
