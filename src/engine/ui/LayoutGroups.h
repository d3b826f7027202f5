#pragma once

#include <string_view>

#include "engine/scene/Component.h"
#include "engine/ui/Layout.h"

namespace engine {

// Free space inside the edges, in whole units: "left right top bottom", or one number for all.
struct Padding {
    int left = 0;
    int right = 0;
    int top = 0;
    int bottom = 0;

    friend bool operator==(const Padding&, const Padding&) = default;
};

bool FromText(std::string_view text, Padding& padding);

enum class Alignment {
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight
};

// What all groups that lay out the nodes right below them have in common.
class LayoutGroup : public Component, public ILayoutElement, public ILayoutGroup {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("padding", &LayoutGroup::_padding);
        f("alignment", &LayoutGroup::_alignment);
    }

    const Padding& GetPadding() const { return _padding; }
    void SetPadding(const Padding& padding) { Set(_padding, padding); }
    void SetAlignment(Alignment alignment) { Set(_alignment, alignment); }

    LayoutSize GetLayoutSize(Axis axis) const override { return _sizes[static_cast<int>(axis)]; }

protected:
    template <class T>
    void Set(T& field, const T& value) {
        if (field == value) return;
        field = value;
        if (IsActive()) Layout::Mark(GetNode());
    }

    // Returns the children that take part in the layout, as of the last measuring of the width.
    const std::vector<Node*>& LaidOut() const { return _laidOut; }
    void CollectChildren();
    void SetLayoutSize(Axis axis, const LayoutSize& size) { _sizes[static_cast<int>(axis)] = size; }

    float PaddingOf(Axis axis) const;
    // Returns where content of this length begins, counted from the left or upper edge.
    float StartOf(Axis axis, float length) const;
    // Returns 0 for the left or upper edge and 1 for the opposite one.
    float AlignmentOn(Axis axis) const;
    static void PlaceChild(Node& child, Axis axis, float start, float size);

    void WhenEnabled() override { Layout::Mark(GetNode()); }
    void WhenDisabled() override { Layout::Mark(GetNode()); }
    void WhenResized() override { Layout::Mark(GetNode()); }
    void WhenChildrenChanged() override { Layout::Mark(GetNode()); }

private:
    Padding _padding;
    Alignment _alignment = Alignment::UpperLeft;
    LayoutSize _sizes[2];
    std::vector<Node*> _laidOut;
};

// A row or a column. By default the nodes keep their own sizes. A controlled size is the one that a node asks
// for, if it asks for any; nodes that expand share what is left over.
class LinearLayout : public LayoutGroup {
public:
    static void Fields(auto& f) {
        LayoutGroup::Fields(f);
        f("spacing", &LinearLayout::_spacing);
        f("controlsWidth", &LinearLayout::_controlsWidth);
        f("controlsHeight", &LinearLayout::_controlsHeight);
        f("expandsWidth", &LinearLayout::_expandsWidth);
        f("expandsHeight", &LinearLayout::_expandsHeight);
    }

    float Spacing() const { return _spacing; }
    void SetSpacing(float spacing) { Set(_spacing, spacing); }
    void SetControls(Axis axis, bool controls) {
        Set(axis == Axis::Horizontal ? _controlsWidth : _controlsHeight, controls);
    }

    void MeasureLayout(Axis axis) override;
    void ArrangeChildren(Axis axis) override;

protected:
    explicit LinearLayout(Axis along) : _along(along) {}

private:
    bool Controls(Axis axis) const { return axis == Axis::Horizontal ? _controlsWidth : _controlsHeight; }
    LayoutSize SizeOf(const Node& child, Axis axis) const;
    void ArrangeAlong(Axis axis);
    void ArrangeAcross(Axis axis);
    void PlaceInCell(Node& child, Axis axis, float start, float size) const;

    Axis _along;
    float _spacing = 0;
    bool _controlsWidth = false;
    bool _controlsHeight = false;
    bool _expandsWidth = false;
    bool _expandsHeight = false;
};

class HorizontalLayout final : public LinearLayout {
public:
    HorizontalLayout() : LinearLayout(Axis::Horizontal) {}
};

class VerticalLayout final : public LinearLayout {
public:
    VerticalLayout() : LinearLayout(Axis::Vertical) {}
};

// Cells of one size, row by row from the upper left.
class GridLayout final : public LayoutGroup {
public:
    static void Fields(auto& f) {
        LayoutGroup::Fields(f);
        f("cellSize", &GridLayout::_cellSize);
        f("spacing", &GridLayout::_spacing);
        f("columns", &GridLayout::_columns);
    }

    Vector2 CellSize() const { return _cellSize; }
    void SetCellSize(Vector2 size) { Set(_cellSize, size); }
    void SetSpacing(Vector2 spacing) { Set(_spacing, spacing); }
    // 0 means as many as fit into the width.
    void SetColumns(int columns) { Set(_columns, columns); }

    void MeasureLayout(Axis axis) override;
    void ArrangeChildren(Axis axis) override;

private:
    int ColumnsFor(float width) const;
    float LengthOf(Axis axis, int cells) const;

    Vector2 _cellSize{100, 100};
    Vector2 _spacing;
    int _columns = 0;
};

}  // namespace engine
