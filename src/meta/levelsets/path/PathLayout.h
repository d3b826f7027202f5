#pragma once

#include <cstdint>
#include <string_view>

#include "engine/base/Geometry.h"

namespace levelsets {

// The piece of road from one node to the next: a quarter circle and a straight run, in either order.
struct PathSegment {
    engine::Vector2 StartPoint;
    engine::Vector2 EndPoint;
    bool IsBendStart = false;

    float Length() const;
    // Returns the point of the centre line after this share of its length.
    engine::Vector2 GetPoint(float progress) const;
};

// Where the nodes of a path lie, and which of them are needed around the current one. Node 0 is level 1, at
// the bottom. Odd nodes are the bends, left and right in turn; even ones lie halfway between them. x is 0 in
// the middle of the page, y at its lower edge. A set always gets the same road.
class PathLayout final {
public:
    struct Measures {
        float Step = 1;      // from one node up to the next; this is also the radius of the bends
        float MinSwing = 0;  // how far a bend lies from the middle
        float MaxSwing = 0;
        float Randomization = 0;  // how many steps a node may be moved along the road, both ways together
        float NodeTop = 0;        // above its position
        float StartHeight = 0;    // of the first node of a page
        float PageHeight = 0;
        float RoomBelow = 0;  // what is in sight beside the page
        float RoomAbove = 0;
    };
    struct Range {
        int First = 0;
        int Last = 0;
    };

    // Lays out the page of the node `current`. A path has one level at least.
    PathLayout(std::string_view setId, const Measures& measures, int current, int levelsCount);

    Range NodesRange() const { return _nodesRange; }
    int Max() const { return _max; }  // the node of the last level
    // Lays out the page of this node, too.
    void ExtendTo(int index);

    // Returns the segment that begins at this node.
    PathSegment GetSegment(int index) const;
    // Returns a point of the road that is laid out; whole numbers are the nodes.
    engine::Vector2 GetPosition(double progress) const;
    // The button of a level stands near its node, which looks less mechanical.
    engine::Vector2 GetWidgetPosition(int index) const;
    // Returns how far the path must move down when the player advances to this node; 0 if it can stay.
    float GetScrollTo(int index) const;

private:
    struct Window {
        int start, end;    // of the page
        int below, above;  // how many more nodes are in sight
    };

    Window RecalculatePoints(int from) const;
    int NodesPerScreen() const;
    int GetPage(int index) const;
    engine::Vector2 GetNodePoint(int index) const;
    float GetPointX(int index) const;
    float GetRandomFloat(int index) const;
    bool IsInBounds(int index) const;

    Measures _measures;
    std::uint32_t _randomOffset;
    int _max;
    Range _nodesRange;
    float _firstHeight = 0;
};

}  // namespace levelsets
