/*
 * Moves a stretch of a cubic Bezier curve from the start node to the end node, with a star near
 * its front. Init must run before Animate: it sizes the point buffer and sets the two control
 * points, and without a buffer nothing is drawn. Animate tweens the progress from 0 to 1, and each
 * step redraws the line from that progress and the length derived from it.
 */
#include "meta/result/rank/LineAnimation.h"

#include <algorithm>
#include <cmath>
#include <span>

#include "core/utils/RandomManager.h"
#include "engine/particles/LineRenderer.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"

namespace result {
namespace {

using namespace engine;

constexpr Color Hidden{0, 0, 0, 0};
constexpr float SamePlace = 9.9999994e-11F;  // squared distance

}  // namespace

// Both control points sit the same height above their end points, so between two level ends the
// arc peaks at three quarters of that height: 100 gives a peak of 75.
void LineAnimation::Init() {
    _points.assign(static_cast<std::size_t>(_numPoints), {});
    const Vector2 up{0, _random->Range(_arcHeightMin, _arcHeightMax)};
    _bezierPoint1 = _startPoint->Position() + up;
    _bezierPoint2 = _endPoint->Position() + up;
}

Task<> LineAnimation::Animate() {
    // A finished run leaves the star hidden, so each run has to show it again.
    _starImage->SetColor(Color());
    co_await engine::Animate(this, 0.0F, 1.0F, _duration, [this](float progress) {
        DrawMovingLine(progress, GetLengthFromProgress(progress));
    }).SetEase(Ease::InOutSine);
    _starImage->SetColor(Hidden);
    // Length 0 gives a count of 0, so the renderer gets an empty span and no line remains.
    DrawMovingLine(0, 0);
}

// Grows over the first fifth of the way and shrinks over the last: 0.1 gives 0.5, 0.5 gives 1 and
// 0.9 gives 0.5.
float LineAnimation::GetLengthFromProgress(float progress) {
    if (progress <= 0.2F) return std::clamp(progress / 0.2F, 0.0F, 1.0F);
    if (progress >= 0.8F) return std::clamp(1 - (progress - 0.8F) / 0.2F, 0.0F, 1.0F);
    return 1;
}

void LineAnimation::DrawMovingLine(float progress, float length) {
    if (_points.empty()) return;
    const int count =
        std::min(static_cast<int>(std::ceil(static_cast<float>(_numPoints) * length)), _numPoints);
    // The tail stays at the start until progress exceeds length. At progress 0.9 the length is
    // 0.5, so the line begins at 0.4; with 20 points, 10 are drawn, 0.05 apart, from 0.4 to 0.85.
    const float tail = std::clamp(progress - length, 0.0F, 1.0F);
    const float step = (std::clamp(progress, 0.0F, 1.0F) - tail) / static_cast<float>(std::max(count, 1));
    for (int i = 0; i < count; ++i) {
        const Vector2 point = CalculateBezierPoint(tail + static_cast<float>(i) * step);
        _points[static_cast<std::size_t>(i)] = {point.x, point.y, 0};
    }
    _lineRenderer->SetPoints(std::span(_points).first(static_cast<std::size_t>(count)));

    // With a count of 0 the star takes the first slot, which still holds the point of an earlier
    // draw.
    const Vector3& head = _points[static_cast<std::size_t>(std::max(count - 1, 0))];
    _starImage->GetNode().SetPosition({head.x, head.y});
    const Vector2 toEnd = _endPoint->Position() - Vector2{head.x, head.y};
    if (toEnd.x * toEnd.x + toEnd.y * toEnd.y < SamePlace) _starImage->SetColor(Hidden);
}

Vector2 LineAnimation::CalculateBezierPoint(float t) const {
    const float rest = 1 - t;
    return _startPoint->Position() * (rest * rest * rest) + _bezierPoint1 * (3 * rest * rest * t) +
           _bezierPoint2 * (3 * rest * t * t) + _endPoint->Position() * (t * t * t);
}

}  // namespace result
