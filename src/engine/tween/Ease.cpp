/*
 * Turns the progress of a tween into the share of its way that it has covered. The call operator
 * picks the formula by shape: a named ease, a curve, or a movement that returns to 0. The meaning
 * of `_first` depends on that shape: overshoot, number of swings or number of hops.
 */
#include "engine/tween/Ease.h"

#include <cmath>
#include <numbers>

#include "engine/tween/Curve.h"

namespace engine {

namespace {

constexpr float Pi = std::numbers::pi_v<float>;

// Four parabolas that touch 1 where they meet. The steepness is 2.75 squared, so the first reaches
// 1 at 1/2.75. The others dip by 1/4, 1/16 and 1/64, to 0.75, 0.9375 and 0.984375.
float OutBounce(float t) {
    constexpr float Steepness = 7.5625f;
    constexpr float Part = 1 / 2.75f;
    if (t < Part) return Steepness * t * t;
    if (t < 2 * Part) {
        t -= 1.5f * Part;
        return Steepness * t * t + 0.75f;
    }
    if (t < 2.5f * Part) {
        t -= 2.25f * Part;
        return Steepness * t * t + 0.9375f;
    }
    t -= 2.625f * Part;
    return Steepness * t * t + 0.984375f;
}

float Eased(Ease ease, float t, float overshoot) {
    const float rest = 1 - t;
    switch (ease) {
        case Ease::Linear:
            return t;
        case Ease::InQuad:
            return t * t;
        case Ease::OutQuad:
            return 1 - rest * rest;
        case Ease::InOutQuad:
            return t < 0.5f ? 2 * t * t : 1 - 2 * rest * rest;
        case Ease::OutCubic:
            return 1 - rest * rest * rest;
        case Ease::InQuart:
            return t * t * t * t;
        case Ease::OutQuart:
            return 1 - rest * rest * rest * rest;
        case Ease::InOutSine:
            return (1 - std::cos(Pi * t)) / 2;
        case Ease::InBack:
            // This is negative until t reaches overshoot / (overshoot + 1), about 0.63 by default,
            // so the value first moves away from its goal.
            return t * t * ((overshoot + 1) * t - overshoot);
        case Ease::OutBack:
            return 1 - rest * rest * ((overshoot + 1) * rest - overshoot);
        case Ease::OutBounce:
            return OutBounce(t);
    }
    return t;
}

}  // namespace

// The curve is copied, so the caller's may end. Copies of this easing share the one constant copy.
Easing::Easing(const Curve& curve)
    : _shape(Shape::Curve), _first(0), _curve(std::make_shared<const Curve>(curve)) {}

Easing Easing::Punch(int swings, float elasticity) {
    Easing easing(DefaultEase, static_cast<float>(swings));
    easing._shape = Shape::Punch;
    easing._second = elasticity;
    return easing;
}

Easing Easing::Hops(int count) {
    Easing easing(DefaultEase, static_cast<float>(count));
    easing._shape = Shape::Hops;
    return easing;
}

float Easing::operator()(float progress) const {
    switch (_shape) {
        case Shape::Ease:
            break;
        case Shape::Curve:
            return _curve->Evaluate(progress);
        case Shape::Punch: {
            // Each swing is half a sine wave, so the odd ones go forth and the even ones back. The
            // factor in front shrinks to 0 and brings the value to rest at its start.
            const float swing = (1 - progress) * std::sin(Pi * _first * progress);
            return swing < 0 ? swing * _second : swing;
        }
        case Shape::Hops: {
            // The fraction tells how far the current hop is. With two hops, a progress of 0.25
            // gives 0.5, the peak of 1, and a progress of 1 gives 0, back on the ground.
            const float hop = progress * _first - std::floor(progress * _first);
            return 4 * hop * (1 - hop);
        }
    }
    return Eased(_ease, progress, _first);
}

}  // namespace engine
