/*
 * Turns progress in a race into points of the world. `CalculateSegments` measures the way between
 * neighbouring waypoints, `GetSegment` finds the segment for a share of the whole way, and
 * `GetPosition` samples it and moves the other racers aside. The pedestal spreads its places with
 * the same alternating steps, but works from its own rectangle.
 */
#include "features/events/races/screens/Track.h"

namespace races {

namespace {

// Gives 0, 1, -1, 2, -2 … for 0, 1, 2, 3, 4 …
float StepsAside(int index) {
    // Index 3 gives 3 - 1 = 2 steps to the right, and index 4 gives 4 - 2 = 2 steps to the left.
    const int steps = index - index / 2;
    return static_cast<float>(index % 2 == 1 ? steps : -steps);
}

}  // namespace

void WaypointsPath::CalculateSegments() {
    _segments.clear();
    float total = 0;
    for (int i = 1; i < GetNode().ChildCount(); ++i) {
        const engine::Node& from = GetNode().Child(i - 1);
        const engine::Node& to = GetNode().Child(i);
        const float length = (to.LocalPosition() - from.LocalPosition()).Length();
        _segments.push_back({from.LocalPosition(), from.Size().x, to.LocalPosition(), to.Size().x, length});
        total += length;
    }
    // The shares can only be set once the total is known. Waypoints that all lie on one point get
    // shares of 0 instead of a division by zero.
    for (Segment& segment : _segments) segment.NormalizedLength = total > 0 ? segment.Length / total : 0;
}

std::pair<WaypointsPath::Segment, float> WaypointsPath::GetSegment(float progress) {
    // Covers a call before the component was enabled. With fewer than two waypoints the list stays
    // empty, and the result is a default segment at its start.
    if (_segments.empty()) CalculateSegments();
    if (_segments.empty()) return {};
    if (progress <= 0) return {_segments.front(), 0};
    if (progress < 1) {
        for (const Segment& segment : _segments) {
            // With shares 0.25 and 0.75, progress 0.4 leaves 0.15 for the second segment, which is
            // 0.2 of it. What is left stays above 0, so a segment of no length is skipped and
            // never divides.
            if (progress <= segment.NormalizedLength) return {segment, progress / segment.NormalizedLength};
            progress -= segment.NormalizedLength;
        }
    }
    return {_segments.back(), 1};  // also when rounding has left a rest
}

engine::Vector2 WaypointsPath::GetPosition(bool isPlayer, int index, int rosterSize, float progress) {
    const auto [segment, t] = GetSegment(progress);
    engine::Vector2 point = segment.Sample(t);
    if (rosterSize > 1 && !isPlayer) {
        // The width is shared among the others: 60 for 5 racers gives steps of 15, below the limit
        // of 20. The step is then scaled by the width of this node against `_referenceWidth`.
        const float room =
            std::lerp(segment.StartWidth, segment.EndWidth, t) / static_cast<float>(rosterSize - 1);
        point.x += StepsAside(index) * std::min(room, _maxStep) * (GetNode().Size().x / _referenceWidth);
    }
    return GetNode().ToWorld(point);
}

engine::Vector2 Pedestal::GetPosition(int place, int rosterSize) const {
    engine::Vector2 point = GetNode().LocalRect().Center();
    if (rosterSize > 1) {
        point.x += StepsAside(place - 1) *
                   std::min(GetNode().Size().x / static_cast<float>(rosterSize - 1), _maxStep);
    }
    if (!_drops.empty()) point.y -= _drops[std::clamp<std::ptrdiff_t>(place, 1, std::ssize(_drops)) - 1];
    return GetNode().ToWorld(point);
}

}  // namespace races
