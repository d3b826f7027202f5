#pragma once

#include <vector>

#include "engine/async/Task.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace core {
class IRandomManager;
}
namespace engine {
class Image;
class LineRenderer;
}  // namespace engine

namespace result {

// A line that flies in an arc from one place to another: it grows out of its start, travels and shrinks into
// its end, led by a star.
class LineAnimation final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_lineRenderer", &LineAnimation::_lineRenderer);
        f("_startPoint", &LineAnimation::_startPoint);
        f("_endPoint", &LineAnimation::_endPoint);
        f("_starImage", &LineAnimation::_starImage);
        f("_numPoints", &LineAnimation::_numPoints);
        f("_arcHeightMin", &LineAnimation::_arcHeightMin);
        f("_arcHeightMax", &LineAnimation::_arcHeightMax);
        f("_duration", &LineAnimation::_duration);
        f.Inject(&LineAnimation::_random);
    }

    // Picks a random height for the arc.
    void Init();
    engine::Task<> Animate();

    // Returns the visible share of the line at this share of its way.
    static float GetLengthFromProgress(float progress);

private:
    void DrawMovingLine(float progress, float length);
    engine::Vector2 CalculateBezierPoint(float t) const;

    engine::Ref<engine::LineRenderer> _lineRenderer;
    engine::Ref<engine::Node> _startPoint;
    engine::Ref<engine::Node> _endPoint;
    engine::Ref<engine::Image> _starImage;
    int _numPoints = 0;  // of the whole line
    float _arcHeightMin = 0;
    float _arcHeightMax = 0;
    float _duration = 0;

    core::IRandomManager* _random = nullptr;
    std::vector<engine::Vector3> _points;
    engine::Vector2 _bezierPoint1;
    engine::Vector2 _bezierPoint2;
};

}  // namespace result
