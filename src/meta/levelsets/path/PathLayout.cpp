/*
 * Turns node indices into points of the road by calculation alone, so nothing but the range of
 * nodes and the height of its first one is stored. The constructor picks the page around the
 * current node, adds the neighbours in sight and fixes that height. `ExtendTo` then moves just the
 * upper end of the range, which keeps the nodes already placed where they are. Widget positions
 * and the scroll distance build on the same points, so the range must cover a node before its
 * scroll is asked for.
 */
#include "meta/levelsets/path/PathLayout.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace levelsets {

using engine::Vector2;

namespace {

constexpr float QuarterTurn = std::numbers::pi_v<float> / 2;
// Indices stay far enough below the largest number to have a few pages added.
constexpr int MostLevels = 1'000'000'000;

// This is FNV-1a: `std::hash` may differ between releases, and the road would change with it.
std::uint32_t HashOf(std::string_view text) {
    // Unsigned arithmetic wraps around by design here, and unsigned letters keep bytes above 127
    // from being sign-extended.
    std::uint32_t hash = 2166136261;
    for (const unsigned char letter : text) hash = (hash ^ letter) * 16777619;
    return hash;
}

bool IsBendStart(int index) {
    return index % 2 == 1;
}

}  // namespace

float PathSegment::Length() const {
    // The quarter circle uses up as much width as height, and the rest of the width is straight: 3
    // across and 1 up give 1.571 + 2 = 3.571. The width must not be less than the height.
    const float radius = EndPoint.y - StartPoint.y;
    return radius * QuarterTurn + std::abs(EndPoint.x - StartPoint.x) - radius;
}

// The distance is measured from the end at which the bend lies.
Vector2 PathSegment::GetPoint(float progress) const {
    const Vector2 bend = IsBendStart ? StartPoint : EndPoint;
    const Vector2 across = (IsBendStart ? EndPoint : StartPoint) - bend;
    const float radius = std::abs(across.y);
    // The road leaves the bend upright and is level after a quarter turn. In that example the full
    // way of 3.571 caps the angle, and sideways becomes 1 + 2 = 3.
    const float way = (IsBendStart ? progress : 1 - progress) * Length();
    const float angle = std::min(way / radius, QuarterTurn);
    const float sideways = radius * (1 - std::cos(angle)) + (way - angle * radius);
    return bend + Vector2{std::copysign(sideways, across.x), across.y * std::sin(angle)};
}

PathLayout::PathLayout(std::string_view setId, const Measures& measures, int current, int levelsCount)
    : _measures(measures), _randomOffset(HashOf(setId)), _max(std::clamp(levelsCount, 1, MostLevels) - 1) {
    current = std::clamp(current, 0, _max);
    const Window window = RecalculatePoints(current);
    _nodesRange = {std::clamp(window.start - window.below, 0, _max),
                   std::clamp(window.end + window.above, 0, _max)};
    if (current == _max) {
        // The last level touches the top of the page.
        _firstHeight = measures.PageHeight - measures.NodeTop -
                       measures.Step * static_cast<float>(_nodesRange.Last - _nodesRange.First);
    } else {
        // Puts the first node of the page at `StartHeight`: with `start` 20 and `below` 2, node 18
        // lies two steps lower.
        _firstHeight = measures.StartHeight - measures.Step * static_cast<float>(std::max(window.below, 0));
    }
}

void PathLayout::ExtendTo(int index) {
    const Window window = RecalculatePoints(std::min(index, _max));
    _nodesRange.Last = std::max(_nodesRange.Last, std::min(window.end + window.above, _max));
}

PathLayout::Window PathLayout::RecalculatePoints(int from) const {
    const int count = NodesPerScreen();
    const bool isLastPage = GetPage(from) == GetPage(_max);
    // The last page is filled up from the end. With 5 steps a page and `_max` 12, page 1 runs from
    // 5 to 10, but the last from 7 to 12.
    const int start = isLastPage ? std::max(_max - count, 0) : GetPage(from) * count;
    const int end = isLastPage ? _max : std::min(start + count, _max);
    const int below = static_cast<int>(std::ceil(_measures.RoomBelow / _measures.Step + 1));
    const int above = static_cast<int>(std::ceil(_measures.RoomAbove / _measures.Step));
    return {start, end, std::min(below, start), std::min(end + above, _max) - end};
}

int PathLayout::NodesPerScreen() const {
    return std::max(
        static_cast<int>(std::floor((_measures.PageHeight - _measures.StartHeight) / _measures.Step)), 0);
}

int PathLayout::GetPage(int index) const {
    // A page lower than one step holds no steps, and dividing by 0 must be avoided.
    return NodesPerScreen() == 0 ? 0 : index / NodesPerScreen();
}

float PathLayout::GetRandomFloat(int index) const {
    std::uint32_t hash = _randomOffset + static_cast<std::uint32_t>(index);
    hash = (hash ^ hash >> 16) * 0x45D9F3B;
    hash = (hash ^ hash >> 16) * 0x45D9F3B;
    return static_cast<float>(static_cast<double>(hash ^ hash >> 16) / 4294967295.0);
}

float PathLayout::GetPointX(int index) const {
    if (index == 0) return 0;
    // Both neighbours are odd, so the recursion ends after one call. Swings of 100 and 140 at
    // nodes 1 and 3 put node 2 at (-100 + 140) / 2 = 20.
    if (!IsBendStart(index)) return (GetPointX(index - 1) + GetPointX(index + 1)) / 2;
    const float swing =
        _measures.MinSwing + (_measures.MaxSwing - _measures.MinSwing) * GetRandomFloat(index);
    return index % 4 == 1 ? -swing : swing;
}

Vector2 PathLayout::GetNodePoint(int index) const {
    return {GetPointX(index), _firstHeight + _measures.Step * static_cast<float>(index - _nodesRange.First)};
}

PathSegment PathLayout::GetSegment(int index) const {
    return {GetNodePoint(index), GetNodePoint(index + 1), IsBendStart(index)};
}

Vector2 PathLayout::GetPosition(double progress) const {
    if (progress >= _nodesRange.Last) return GetNodePoint(_nodesRange.Last);
    if (progress <= _nodesRange.First) return GetNodePoint(_nodesRange.First);
    // Progress is above `First` here, thus positive, and the cast rounds down: 3.25 is a quarter
    // of the way along segment 3.
    const int index = static_cast<int>(progress);
    return GetSegment(index).GetPoint(static_cast<float>(progress - index));
}

Vector2 PathLayout::GetWidgetPosition(int index) const {
    const bool isEnd = index == _nodesRange.First || index == _nodesRange.Last;
    // With a `Randomization` of 0.4 and a random value of 0.75, node 7 moves to 7.1.
    return GetPosition(index + (isEnd ? 0 : _measures.Randomization * (GetRandomFloat(index) - 0.5)));
}

bool PathLayout::IsInBounds(int index) const {
    const float y = GetWidgetPosition(index).y;
    return y >= _measures.StartHeight && y + _measures.NodeTop <= _measures.PageHeight;
}

float PathLayout::GetScrollTo(int index) const {
    if (index < _nodesRange.First || index > _nodesRange.Last) return 0;
    const bool hasEnd = _nodesRange.Last == _max;
    if (hasEnd && IsInBounds(_max)) return 0;
    // The first node of a new page scrolls even if it is already in sight.
    if (GetPage(index) == GetPage(index - 1) && IsInBounds(index)) return 0;
    const float shift = GetWidgetPosition(index).y - _measures.StartHeight;
    // No room opens above the last level.
    return hasEnd ? std::min(shift, GetWidgetPosition(_max).y + _measures.NodeTop - _measures.PageHeight)
                  : shift;
}

}  // namespace levelsets
