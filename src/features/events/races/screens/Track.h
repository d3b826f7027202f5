#pragma once

#include "engine/scene/Node.h"

namespace races {

// The path from the start to the goal. Its waypoints are its children, and each is as wide as the path is
// there.
class WaypointsPath final : public engine::Component {
public:
    struct Segment {
        engine::Vector2 Start;
        float StartWidth = 0;
        engine::Vector2 End;
        float EndWidth = 0;
        float Length = 0;
        float NormalizedLength = 0;  // its share of the whole way

        engine::Vector2 Sample(float t) const { return Start + (End - Start) * std::clamp(t, 0.0F, 1.0F); }
    };

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_referenceWidth", &WaypointsPath::_referenceWidth);
        f("_maxStep", &WaypointsPath::_maxStep);
    }

    // Returns the segment at this share of the way, and how far into it that is.
    std::pair<Segment, float> GetSegment(float progress);
    // Returns a point of the world. The player keeps to the middle, and the others fan out to both sides.
    engine::Vector2 GetPosition(bool isPlayer, int index, int rosterSize, float progress);

private:
    void WhenEnabled() override { CalculateSegments(); }
    void CalculateSegments();

    float _referenceWidth = 1136;  // of a path for which the step is meant
    float _maxStep = 20;           // between two racers side by side
    std::vector<Segment> _segments;
};

// The place for racers who have arrived: the first stands in the middle, the others to the right and left in
// turn.
class Pedestal final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_maxStep", &Pedestal::_maxStep);
        f("_drops", &Pedestal::_drops);
    }

    // Returns a point of the world.
    engine::Vector2 GetPosition(int place, int rosterSize) const;

private:
    float _maxStep = 20;
    std::vector<float> _drops;  // how much lower each place stands; the last also serves those behind it
};

}  // namespace races
