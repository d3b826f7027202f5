/*
 * Lists the shared cells of two overlapping squares. Both offsets count from the same origin. The
 * enumerator first cuts the squares to their common rectangle, then runs one counter over it and
 * converts each place into a cell number of either grid.
 */
#pragma once

#include <algorithm>

#include "model/Enumerators.h"

namespace model {

// The cells that two grids share, row by row, each as its number in the one and in the other:
// `for (const auto [cell, childCell] : GridsIntersection(…))`.
class GridsIntersection {
public:
    GridsIntersection(Point parentOffset, int parentSize, Point childOffset, int childSize)
        : _parentOffset(parentOffset),
          _parentSize(parentSize),
          _childOffset(childOffset),
          _childSize(childSize) {}

    struct Cells {
        int parent = -1;
        int child = -1;
        friend bool operator==(Cells, Cells) = default;
    };

    class Enumerator {
    public:
        explicit Enumerator(const GridsIntersection& grids)
            : _parentSize(grids._parentSize), _childSize(grids._childSize) {
            // For sides of 9 and offsets {0, 0} and {6, 6}, the rectangle runs from {6, 6} up to,
            // but not including, {9, 9}. It starts at {6, 6} in the parent and at {0, 0} in the
            // child.
            const Point start = {std::max(grids._parentOffset.x, grids._childOffset.x),
                                 std::max(grids._parentOffset.y, grids._childOffset.y)};
            const Point end = {
                std::min(grids._parentOffset.x + _parentSize, grids._childOffset.x + _childSize),
                std::min(grids._parentOffset.y + _parentSize, grids._childOffset.y + _childSize)};
            _parentStart = start - grids._parentOffset;
            _childStart = start - grids._childOffset;
            // Without the lower bound of 0, grids that lie apart in both directions would get two
            // negative sides, whose product is positive, and cells would be reported.
            _intersectionSize = {std::max(0, end.x - start.x), std::max(0, end.y - start.y)};
        }

        Cells Current() const { return _current; }

        bool MoveNext() {
            ++_i;
            // An empty rectangle ends here, before its width of 0 is used as a divisor.
            if (_i >= _intersectionSize.x * _intersectionSize.y) return false;
            const Point place = {_i % _intersectionSize.x, _i / _intersectionSize.x};
            const Point inParent = _parentStart + place;
            const Point inChild = _childStart + place;
            // In the example above the first pair is 60 and 0, the last 80 and 20.
            _current = {inParent.x + _parentSize * inParent.y, inChild.x + _childSize * inChild.y};
            return true;
        }

    private:
        Point _parentStart;
        int _parentSize;
        Point _childStart;
        int _childSize;
        Point _intersectionSize;
        int _i = -1;
        Cells _current;
    };

    Enumerator GetEnumerator() const { return Enumerator(*this); }
    auto begin() const { return EnumeratorLoop<Enumerator>(*this); }
    auto end() const { return EnumeratorLoop<Enumerator>::End(); }

private:
    Point _parentOffset;
    int _parentSize;
    Point _childOffset;
    int _childSize;
};

}  // namespace model
