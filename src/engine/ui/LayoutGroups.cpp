/*
 * Works out from the children how large a row, column or grid wants to be, and then places the
 * children in the size that the node really got. Measuring the horizontal axis collects the
 * children that take part; all later steps use that list, so this has to come first. MeasureLayout
 * stores totals that include the padding, and ArrangeChildren starts from the node's size and
 * these totals or the cell counts. Each placement ends in PlaceChild, which sets the distance from
 * the left or upper edge together with the length.
 */
#include "engine/ui/LayoutGroups.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/FieldValues.h"
#include "engine/scene/Node.h"

namespace engine {

namespace {

bool IsIgnored(const Node& node) {
    // This stays false without an active ignorer, so an ordinary node takes part.
    bool isIgnored = false;
    for (Component* component : node.Components()) {
        const auto* ignorer = dynamic_cast<const ILayoutIgnorer*>(component);
        if (!ignorer || !component->IsActive()) continue;
        if (!ignorer->IgnoresLayout()) return false;
        isIgnored = true;
    }
    return isIgnored;
}

}  // namespace

bool FromText(std::string_view text, Padding& padding) {
    int all = 0;
    Rect sides;
    // One number is tried first: "8" gives 8 on all four sides.
    if (FromText(text, all)) {
        padding = {all, all, all, all};
        return true;
    }
    // On failure the padding keeps its former value.
    if (!FromText(text, sides)) return false;
    // The rectangle only carries four numbers here: x is left, y right, width top and height
    // bottom. The casts cut off fractions.
    padding = {static_cast<int>(sides.x), static_cast<int>(sides.y), static_cast<int>(sides.width),
               static_cast<int>(sides.height)};
    return true;
}

void LayoutGroup::CollectChildren() {
    _laidOut.clear();
    for (int i = 0; i < GetNode().ChildCount(); ++i) {
        Node& child = GetNode().Child(i);
        if (child.IsActiveInHierarchy() && !IsIgnored(child)) _laidOut.push_back(&child);
    }
}

float LayoutGroup::PaddingOf(Axis axis) const {
    return static_cast<float>(axis == Axis::Horizontal ? _padding.left + _padding.right
                                                       : _padding.top + _padding.bottom);
}

float LayoutGroup::AlignmentOn(Axis axis) const {
    // This relies on the order of the enumerators, three to a row. MiddleRight is 5, so the column
    // is 2 and the row 1, which gives 1 horizontally and 0.5 vertically.
    const int cell = static_cast<int>(_alignment);
    return static_cast<float>(axis == Axis::Horizontal ? cell % 3 : cell / 3) / 2;
}

float LayoutGroup::StartOf(Axis axis, float length) const {
    // In a node 200 wide with a padding of 10 on both sides, content of 100 leaves 80 free;
    // centered, it starts at 10 + 40 = 50. With content that is too long this is negative, and the
    // content sticks out on the side away from its alignment, or on both when centered.
    const float free = At(GetNode().Size(), axis) - PaddingOf(axis) - length;
    return static_cast<float>(axis == Axis::Horizontal ? _padding.left : _padding.top) +
           free * AlignmentOn(axis);
}

void LayoutGroup::PlaceChild(Node& child, Axis axis, float start, float size) {
    child.SetInset(axis == Axis::Horizontal ? Edge::Left : Edge::Top, start, size);
}

LayoutSize LinearLayout::SizeOf(const Node& child, Axis axis) const {
    const float size = At(child.Size(), axis);
    const bool expands = axis == Axis::Horizontal ? _expandsWidth : _expandsHeight;
    // A child without any layout element would measure as 0, so it keeps its own size unless it is
    // to expand.
    const bool asks = expands || child.Find<ILayoutElement>();
    LayoutSize wanted = Controls(axis) && asks ? Layout::Measure(child, axis) : LayoutSize{size, size, 0};
    // Expanding children count with at least 1, so they get a part of the surplus even if they ask
    // for none.
    if (expands) wanted.flexible = std::max(wanted.flexible, 1.0f);
    return wanted;
}

void LinearLayout::MeasureLayout(Axis axis) {
    // The list is kept for the vertical pass, so both axes deal with the same children.
    if (axis == Axis::Horizontal) CollectChildren();
    const float padding = PaddingOf(axis);
    LayoutSize total{0, 0, 0};
    for (const Node* child : LaidOut()) {
        const LayoutSize size = SizeOf(*child, axis);
        if (axis == _along) {
            total = {total.min + size.min + _spacing, total.preferred + size.preferred + _spacing,
                     total.flexible + size.flexible};
        } else {
            // Across the row or column the children do not add up; the largest one decides.
            total = {std::max(total.min, size.min), std::max(total.preferred, size.preferred),
                     std::max(total.flexible, size.flexible)};
        }
    }
    // Each child has added one spacing, but there is one gap less than children: three children
    // with a spacing of 10 add 30, and 10 is taken off again.
    const float surplus = axis == _along && !LaidOut().empty() ? _spacing : 0;
    SetLayoutSize(axis, {total.min + padding - surplus, total.preferred + padding - surplus, total.flexible});
}

void LinearLayout::ArrangeChildren(Axis axis) {
    if (axis == _along) {
        ArrangeAlong(axis);
    } else {
        ArrangeAcross(axis);
    }
}

void LinearLayout::ArrangeAlong(Axis axis) {
    const LayoutSize total = GetLayoutSize(axis);
    const float size = At(GetNode().Size(), axis);
    const float surplus = std::max(size - total.preferred, 0.0f);
    const bool sharesSurplus = surplus > 0 && total.flexible > 0;
    // With too little room, all children shrink by the same share from their preferred towards their minimum
    // size.
    const float room = total.preferred - total.min;
    // With a minimum of 100, a preferred size of 200 and a real size of 150 the share is 0.5, so a
    // child between 20 and 60 gets 40. Below the total minimum the share stays 0 and the children
    // stick out.
    const float share = room > 0 ? std::clamp((size - total.min) / room, 0.0f, 1.0f) : 0;

    // Alignment matters only when there is a surplus that nobody takes. Otherwise the full inner
    // size is passed, nothing is free, and the children start right at the padding.
    float start = StartOf(
        axis, surplus > 0 && !sharesSurplus ? total.preferred - PaddingOf(axis) : size - PaddingOf(axis));
    for (Node* child : LaidOut()) {
        const LayoutSize wanted = SizeOf(*child, axis);
        float length = Lerp(wanted.min, wanted.preferred, share);
        // A surplus of 60 between flexible sizes of 1 and 2 is split into 20 and 40.
        if (sharesSurplus) length += surplus * wanted.flexible / total.flexible;
        PlaceInCell(*child, axis, start, length);
        start += length + _spacing;
    }
}

void LinearLayout::ArrangeAcross(Axis axis) {
    const float room = At(GetNode().Size(), axis) - PaddingOf(axis);
    for (Node* child : LaidOut()) {
        const LayoutSize wanted = SizeOf(*child, axis);
        const float most = wanted.flexible > 0 ? room : wanted.preferred;
        // The minimum wins over the room: with a room of 100, a preferred size of 150 and a
        // minimum of 120 the child gets 120 and sticks out.
        const float length = std::max(std::min(room, most), wanted.min);
        PlaceInCell(*child, axis, StartOf(axis, length), length);
    }
}

void LinearLayout::PlaceInCell(Node& child, Axis axis, float start, float size) const {
    // A child whose size is not controlled is only moved within its cell. One of 60 in a cell of
    // 100 starts 20 further on when centered.
    if (!Controls(axis)) {
        const float own = At(child.Size(), axis);
        start += (size - own) * AlignmentOn(axis);
        size = own;
    }
    PlaceChild(child, axis, start, size);
}

int GridLayout::ColumnsFor(float width) const {
    if (_columns > 0) return _columns;
    const float step = _cellSize.x + _spacing.x;
    // The last column needs no spacing after it, so one is added to the width: 320 with cells of
    // 100 and a spacing of 10 gives 330 / 110, three columns. The small extra keeps an exact fit
    // from being lost to rounding.
    const float fitting = step > 0 ? (width - PaddingOf(Axis::Horizontal) + _spacing.x + 0.001f) / step : 1;
    // The value is limited before the cast, since a float beyond the range of int must not be
    // converted.
    return std::max(1, static_cast<int>(std::clamp(fitting, 1.0f, 10000.0f)));
}

float GridLayout::LengthOf(Axis axis, int cells) const {
    const float spacing = At(_spacing, axis);
    return static_cast<float>(cells) * (At(_cellSize, axis) + spacing) - (cells > 0 ? spacing : 0);
}

void GridLayout::MeasureLayout(Axis axis) {
    const float padding = PaddingOf(axis);
    if (axis == Axis::Horizontal) {
        CollectChildren();
        // Without a fixed number of columns the grid prefers to be about as many cells wide as
        // high: ten children ask for four columns.
        const int square = static_cast<int>(std::ceil(std::sqrt(static_cast<float>(LaidOut().size()))));
        const int fewest = _columns > 0 ? _columns : 1;
        const int preferred = _columns > 0 ? _columns : square;
        SetLayoutSize(axis, {padding + LengthOf(axis, fewest), padding + LengthOf(axis, preferred), 0});
        return;
    }
    // The width is already set when heights are measured, so this gives the number of columns that
    // ArrangeChildren uses, too.
    const int columns = ColumnsFor(GetNode().Size().x);
    // The division rounds up: seven children in three columns need (7 + 2) / 3 = 3 rows.
    const int rows = (static_cast<int>(LaidOut().size()) + columns - 1) / columns;
    const float height = padding + LengthOf(axis, rows);
    SetLayoutSize(axis, {height, height, 0});
}

void GridLayout::ArrangeChildren(Axis axis) {
    const int count = static_cast<int>(LaidOut().size());
    const int columns = ColumnsFor(GetNode().Size().x);
    const bool isHorizontal = axis == Axis::Horizontal;
    // Only columns in use count, so two children in a grid with room for five are aligned as a
    // block of two.
    const int cells = isHorizontal ? std::min(columns, count) : (count + columns - 1) / columns;
    const float start = StartOf(axis, LengthOf(axis, cells));
    const float step = At(_cellSize, axis) + At(_spacing, axis);
    for (int i = 0; i < count; ++i) {
        // With three columns the child at index 4 is in column 1 and row 1, both counted from 0.
        const int cell = isHorizontal ? i % columns : i / columns;
        PlaceChild(*LaidOut()[static_cast<std::size_t>(i)], axis, start + static_cast<float>(cell) * step,
                   At(_cellSize, axis));
    }
}

}  // namespace engine
