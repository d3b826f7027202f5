#pragma once

#include <vector>

#include "engine/scene/Rectangle.h"

namespace engine {

// How large something wants to be along one axis. A value below 0 means no preference.
struct LayoutSize {
    float min = -1;
    float preferred = -1;
    float flexible = -1;  // its part of the space that is left over
};

// A component that says how large its node wants to be.
class ILayoutElement {
public:
    virtual ~ILayoutElement() = default;
    // This is called before the sizes are read, for the width first; for the height the width is set already.
    virtual void MeasureLayout(Axis) {}
    virtual LayoutSize GetLayoutSize(Axis axis) const = 0;
    // For each value the highest priority that gives one wins; among equal ones the larger value.
    virtual int LayoutPriority() const { return 0; }
};

// A component that sets the size of its own node.
class ILayoutSelfController {
public:
    virtual ~ILayoutSelfController() = default;
    virtual void ArrangeSelf(Axis axis) = 0;
};

// A component that places, and may size, the nodes right below its own.
class ILayoutGroup {
public:
    virtual ~ILayoutGroup() = default;
    virtual void ArrangeChildren(Axis axis) = 0;
};

// A node is left out by the group above when it has such components and all of them say so.
class ILayoutIgnorer {
public:
    virtual ~ILayoutIgnorer() = default;
    virtual bool IgnoresLayout() const = 0;
};

// Gives nodes the sizes and places that their layout components ask for: first all widths are measured, from
// the leaves up, and set, from the root down; then all heights.
class Layout {
public:
    // Has the node arranged before the frame is drawn, with all around it that this concerns.
    static void Mark(Node& node);
    // Arranges the node and all below it now.
    static void Rebuild(Node& node);

    // Returns the combined size wishes of a node's components; the preferred size is at least the minimum.
    // Values that nobody gives are 0.
    static LayoutSize Measure(const Node& node, Axis axis);

    void ArrangeMarked();

private:
    void ArrangeMarkedWithin(const Node* limit);
    void Arrange(Node& root);

    std::vector<Ref<Node>> _marked;
    const Node* _root = nullptr;  // what is being arranged
};

}  // namespace engine
