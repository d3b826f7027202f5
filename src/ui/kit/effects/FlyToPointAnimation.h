#pragma once

#include "engine/async/Cancellation.h"
#include "engine/async/Task.h"
#include "engine/tween/Curve.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace engine {
class ParticleSystem;
}

namespace ui {

// A reward on its way to its counter: particles burst out, spread into a ring and fly to a point one after
// the other, each on a path of its own. They keep flying only while the component is there.
class FlyToPointAnimation final : public BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_particle", &FlyToPointAnimation::_particle);
        f("_flyCurve", &FlyToPointAnimation::_flyCurve);
        f("_count", &FlyToPointAnimation::_count);
        f("_sizeRatio", &FlyToPointAnimation::_sizeRatio);
    }

    // Flies the particles to a point of the world. Without a radius there is no ring. An animation that still
    // runs is ended.
    engine::Task<> Play(engine::Vector2 finishPosition, float circleRadius, float duration,
                        float delayBeforeFly);
    void Dispose();

private:
    void WhenDisabled() override { Dispose(); }

    engine::Ref<engine::ParticleSystem> _particle;
    engine::Curve _flyCurve;  // without keys they fly ever faster
    int _count = 10;
    float _sizeRatio = 0.5F;  // the share of its size that a particle loses on its way
    engine::CancellationSource _cts;
};

}  // namespace ui
