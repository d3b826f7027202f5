#pragma once

#include "engine/base/Geometry.h"
#include "engine/scene/Component.h"

namespace events {

// Lets its node sway gently, on top of whatever else moves it.
class SinusoidIdleAnimation final : public engine::Component {
public:
    struct Sinusoid {
        float amplitude = 0;
        float frequency = 0;  // radians a second
        float offset = 0;     // seconds

        static void Fields(auto& f) {
            f("amplitude", &Sinusoid::amplitude);
            f("frequency", &Sinusoid::frequency);
            f("offset", &Sinusoid::offset);
        }
        float At(double time) const;
    };

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_vertical", &SinusoidIdleAnimation::_vertical);
        f("_horizontal", &SinusoidIdleAnimation::_horizontal);
        f("_rotation", &SinusoidIdleAnimation::_rotation);
        f("_randomOffsetRange", &SinusoidIdleAnimation::_randomOffsetRange);
        f("_easeInTime", &SinusoidIdleAnimation::_easeInTime);
    }

private:
    void WhenEnabled() override;
    void Update() override;
    void WhenDisabled() override { Set({}, 0); }
    void Set(engine::Vector2 shift, float rotation);

    Sinusoid _vertical;
    Sinusoid _horizontal;
    Sinusoid _rotation;            // degrees
    float _randomOffsetRange = 0;  // seconds by which neighbours are out of step
    float _easeInTime = 1;         // with 0 nothing sways

    double _phase = 0;
    double _activeTime = 0;
    engine::Vector2 _lastShift;
    float _lastRotation = 0;
};

}  // namespace events
