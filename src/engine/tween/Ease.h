#pragma once

#include <memory>

namespace engine {

class Curve;

// How a value gets from its start to its end.
enum class Ease {
    Linear,
    InQuad,
    OutQuad,
    InOutQuad,
    OutCubic,
    InQuart,
    OutQuart,
    InOutSine,
    InBack,
    OutBack,
    OutBounce
};

// The ease of a tween that names none.
constexpr Ease DefaultEase = Ease::OutQuad;

// An ease with its settings, a curve, or a movement that comes back to its start.
class Easing {
public:
    static constexpr float DefaultOvershoot = 1.70158f;

    // The overshoot counts for the Back eases only.
    Easing(Ease ease = DefaultEase, float overshoot = DefaultOvershoot) : _ease(ease), _first(overshoot) {}
    Easing(const Curve& curve);

    // Swings to and fro, ever less. `elasticity` 1 swings back as far as forth, 0 never behind the start.
    static Easing Punch(int swings, float elasticity);
    static Easing Hops(int count);

    // Maps a progress from 0 to 1. Some eases leave that range on their way.
    float operator()(float progress) const;

private:
    enum class Shape : char { Ease, Curve, Punch, Hops };

    Ease _ease = DefaultEase;
    Shape _shape = Shape::Ease;
    float _first;
    float _second = 0;
    std::shared_ptr<const Curve> _curve;
};

}  // namespace engine
