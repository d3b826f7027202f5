/*
 * Keeps a list of nodes whose layout has changed and measures and arranges the trees below them.
 * Mark climbs from a node through the layout groups directly above it and stores the topmost one
 * once. ArrangeMarked and Rebuild both empty the list through ArrangeMarkedWithin, which hands
 * each root to Arrange. Arrange finishes the horizontal axis before it starts the vertical one,
 * because a height may depend on the width just set. Marks that come in meanwhile wait for the
 * next round.
 */
#include "engine/ui/Layout.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/scene/Node.h"
#include "engine/ui/Ui.h"

namespace engine {

namespace {

// A layout may ask for the next one when it is done; one that never comes to rest goes on in the next frame.
constexpr int MostRounds = 10;

template <class T, class Call>
bool ForActive(const Node& node, const Call& call) {
    bool hasAny = false;
    // The loop goes by index and asks for the size anew each time, so it holds no iterator that a
    // call could invalidate by changing the components.
    for (std::size_t i = 0; i < node.Components().size(); ++i) {
        Component& component = *node.Components()[i];
        if (!component.IsActive()) continue;
        if (auto* match = dynamic_cast<T*>(&component)) {
            hasAny = true;
            call(*match);
        }
    }
    return hasAny;
}

template <class T>
bool HasActive(const Node& node) {
    return ForActive<T>(node, [](T&) {});
}

// The walk stops at a node without layout components. Nodes below it are laid out separately.
void MeasureTree(const Node& node, Axis axis) {
    if (!HasActive<ILayoutElement>(node) && !HasActive<ILayoutGroup>(node)) return;
    for (int i = 0; i < node.ChildCount(); ++i) {
        if (node.Child(i).IsActiveInHierarchy()) MeasureTree(node.Child(i), axis);
    }
    // The children come first, so that a group can add up sizes that are already measured.
    ForActive<ILayoutElement>(node, [&](ILayoutElement& element) { element.MeasureLayout(axis); });
}

void ArrangeTree(Node& node, Axis axis) {
    // The node's own size has to be set before its group divides that size among the children.
    const bool sizesSelf = ForActive<ILayoutSelfController>(
        node, [&](ILayoutSelfController& controller) { controller.ArrangeSelf(axis); });
    const bool isGroup =
        ForActive<ILayoutGroup>(node, [&](ILayoutGroup& group) { group.ArrangeChildren(axis); });
    if (!sizesSelf && !isGroup) return;
    for (int i = 0; i < node.ChildCount(); ++i) {
        if (node.Child(i).IsActiveInHierarchy()) ArrangeTree(node.Child(i), axis);
    }
}

// One of the three values, as the components with the highest priority give it.
struct Strongest {
    float value = 0;
    int priority = std::numeric_limits<int>::min();

    // With 50 at priority 0, then 30 and 40 at priority 1, the result is 40: the higher priority
    // replaces the value, an equal one can only raise it. A negative value is skipped before it
    // can raise the priority.
    void Consider(float other, int otherPriority) {
        if (other < 0 || otherPriority < priority) return;
        value = otherPriority > priority ? other : std::max(value, other);
        priority = otherPriority;
    }
};

}  // namespace

LayoutSize Layout::Measure(const Node& node, Axis axis) {
    Strongest min, preferred, flexible;
    ForActive<ILayoutElement>(node, [&](const ILayoutElement& element) {
        const LayoutSize size = element.GetLayoutSize(axis);
        const int priority = element.LayoutPriority();
        min.Consider(size.min, priority);
        preferred.Consider(size.preferred, priority);
        flexible.Consider(size.flexible, priority);
    });
    // A minimum of 80 with a preferred size of 50 gives a preferred size of 80.
    return {min.value, std::max(min.value, preferred.value), flexible.value};
}

void Layout::Mark(Node& node) {
    Layout& layout = Ui::Current().GetLayout();
    Node* root = &node;
    while (root->Parent() && HasActive<ILayoutGroup>(*root->Parent())) root = root->Parent();
    // Arranging sets sizes, which may mark the same root again; without this check it could keep
    // itself on the list round after round.
    if (root == layout._root) return;
    // Nothing above or on this node would react to the change.
    if (root == &node && !HasActive<ILayoutGroup>(node) && !HasActive<ILayoutSelfController>(node)) return;
    const auto isRoot = [&](const Ref<Node>& marked) { return marked.Get() == root; };
    if (std::ranges::none_of(layout._marked, isRoot)) layout._marked.push_back(root);
}

void Layout::Rebuild(Node& node) {
    Layout& layout = Ui::Current().GetLayout();
    layout.Arrange(node);
    // Marks inside the node are settled as well; those elsewhere stay on the list for
    // ArrangeMarked.
    layout.ArrangeMarkedWithin(&node);
}

void Layout::ArrangeMarked() {
    if (!_marked.empty()) ArrangeMarkedWithin(nullptr);
}

void Layout::ArrangeMarkedWithin(const Node* limit) {
    for (int round = 0; round < MostRounds; ++round) {
        std::vector<Ref<Node>> arranging;
        // Entries leave the list before any of them is arranged, so new marks can be added without
        // disturbing the loop below. References to nodes that are gone are taken out here, too,
        // and skipped later.
        std::erase_if(_marked, [&](const Ref<Node>& node) {
            if (node && limit && !node->IsWithin(*limit)) return false;
            arranging.push_back(node);
            return true;
        });
        if (arranging.empty()) return;
        for (const Ref<Node>& node : arranging) {
            if (node && node->IsActiveInHierarchy()) Arrange(*node);
        }
    }
    LogWarning("a layout does not come to rest");
}

void Layout::Arrange(Node& root) {
    // The former root is kept, since a component may call Rebuild while another layout is running.
    const Node* outer = std::exchange(_root, &root);
    try {
        for (const Axis axis : {Axis::Horizontal, Axis::Vertical}) {
            MeasureTree(root, axis);
            ArrangeTree(root, axis);
        }
    } catch (...) {
        // The exception ends here, so that the former root is restored and the other marked nodes
        // still get their turn.
        LogException(std::current_exception(), "the layout of '" + root.Name() + "' failed");
    }
    _root = outer;
}

}  // namespace engine
