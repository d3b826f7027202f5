#pragma once

#include "engine/tween/Ease.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace engine {
class Image;
class ParticleSystem;
}  // namespace engine

namespace events {

// Lets a trophy grow from nothing and turn upright among sparks, and sweeps a shine across it. The view
// events/rewards/Trophy has all of that. A dialog calls `Prepare` with its data and `Animate` when it shows.
class TrophyAppearAnimation final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_image", &TrophyAppearAnimation::_image);
        f("_pivot", &TrophyAppearAnimation::_pivot);
        f("_particles", &TrophyAppearAnimation::_particles);
        f("_mask", &TrophyAppearAnimation::_mask);
        f("_shine", &TrophyAppearAnimation::_shine);
        f("_duration", &TrophyAppearAnimation::_duration);
        f("_overshoot", &TrophyAppearAnimation::_overshoot);
        f("_rotationOffset", &TrophyAppearAnimation::_rotationOffset);
        f("_shineDelay", &TrophyAppearAnimation::_shineDelay);
        f("_shineDuration", &TrophyAppearAnimation::_shineDuration);
    }

    void Prepare();
    void Animate();
    // Jumps to the end and takes the sparks away.
    void Stop();
    void SetTarget(engine::Image& image);
    void Test() {
        Prepare();
        Animate();
    }

private:
    engine::Node& Pivot() const;
    void PrepareMask();
    engine::Vector2 ShineOffset() const;
    void Finish();

    engine::Ref<engine::Image> _image;
    engine::Ref<engine::Node> _pivot;  // what grows and turns; the image's parent if none is given
    engine::Ref<engine::ParticleSystem> _particles;
    engine::Ref<engine::Image> _mask;   // optional, in the shape of the trophy
    engine::Ref<engine::Image> _shine;  // optional, inside the mask
    double _duration = 0.5;
    float _overshoot = engine::Easing::DefaultOvershoot;
    float _rotationOffset = 0;  // with 0 the trophy starts upside down
    double _shineDelay = 0;
    double _shineDuration = 0;
};

}  // namespace events
