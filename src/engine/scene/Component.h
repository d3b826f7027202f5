#pragma once

#include "engine/base/Owner.h"

namespace engine {

struct ClassInfo;
class Container;
struct DrawScope;
class Node;

// A piece of behaviour or look on a node. Its class names the fields that templates set, and the members
// that lead to its services, bases first:
//
//     static void Fields(auto& f) {
//         Component::Fields(f);
//         f("_close", &ExampleDialog::_close);
//         f.Inject(&ExampleDialog::_screens, &ExampleDialog::_audio);
//     }
//
// A view that does more than keep its services names a method instead, `f.Inject(&ExampleDialog::Construct)`,
// whose parameters they are. The constructor only sets defaults: it also runs for the models from which
// templates are copied.
class Component : public Owner {
public:
    static void Fields(auto&) {}

    Node& GetNode() const { return *_node; }
    bool IsEnabled() const { return _isEnabled; }
    void SetEnabled(bool isEnabled);
    // Returns true if the component is enabled and its node is active.
    bool IsActive() const { return _isActive; }
    // Removes only this component; the node stays.
    void Destroy();

    // Gives the component its services, once.
    void Inject(Container& container);

private:
    friend class DrawOrder;
    friend class Node;
    friend class TemplateReader;
    friend class TreeCopy;
    friend class World;

    // These hooks are called in this order. An error in one is logged and the others run.
    virtual void WhenCreated() {}    // once, when its node is first active, parents first
    virtual void WhenEnabled() {}    // each time it becomes active
    virtual void WhenStarted() {}    // once, before its first update
    virtual void Update();           // each frame while it is active
    virtual void LateUpdate();       // the same, after tweens and late waits
    virtual void WhenDisabled() {}   // each time it stops being active, also before its end
    virtual void WhenDestroyed() {}  // once, also when it never was active

    // These hooks are called while the component is active: when its rectangle has another size; when its
    // node or one above has another parent; when a child came, left, or changed its place, its size or its
    // activity.
    virtual void WhenResized() {}
    virtual void WhenParentChanged() {}
    virtual void WhenChildrenChanged() {}

    // Lets the component change how its node and all below it are drawn. It is asked anew when
    // `changes.order` moves.
    virtual void JoinDrawing(DrawScope&) {}

    using Hook = void (Component::*)();
    void Call(Hook hook);
    void CallCreated();
    void CallDestroyed();
    void FollowActivity();

    Node* _node = nullptr;
    mutable const ClassInfo* _class = nullptr;  // known once it was copied
    mutable Component* _twin = nullptr;         // the copy, while the tree is copied
    int _updateSlot = -1;
    int _lateUpdateSlot = -1;
    bool _isEnabled = true;
    bool _isActive = false;
    bool _wasCreated = false;
    bool _wasStarted = false;
    bool _wasDestroyed = false;
    bool _wasInjected = false;
    bool _hasUpdate = true;
    bool _hasLateUpdate = true;
};

}  // namespace engine
