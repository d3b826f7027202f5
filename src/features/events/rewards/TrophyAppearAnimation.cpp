/*
 * Plays the entrance of a trophy in three steps. `Prepare` ends an earlier run and sets the start
 * pose, `Animate` runs the growing, the turning and the shine in one sequence, and `Finish` sets
 * the final pose and puts the mask away. The mask moves between two parents: the image during the
 * run, the pivot afterwards. An image has to be set before `Prepare`, by the view or by
 * `SetTarget`.
 */
#include "features/events/rewards/TrophyAppearAnimation.h"

#include <cmath>
#include <numbers>

#include "engine/particles/ParticleSystem.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/Image.h"

namespace events {

using engine::Node;

void TrophyAppearAnimation::SetTarget(engine::Image& image) {
    _image = &image;
}

Node& TrophyAppearAnimation::Pivot() const {
    // Without a pivot of its own the image must have a parent, as that one is scaled and turned
    // instead.
    return _pivot ? *_pivot : *_image->GetNode().Parent();
}

void TrophyAppearAnimation::Prepare() {
    // Has to come first: tweens still running would go on changing the pose set below.
    Stop();
    Node& pivot = Pivot();
    if (_image->GetNode().Parent() != &pivot) {
        // An earlier call may have shrunk the pivot to a point, in which nothing can keep its place.
        pivot.SetLocalScale(1);
        pivot.SetLocalRotation(0);
        _image->GetNode().SetParent(&pivot, Node::Keep::Pose);
    }
    pivot.SetLocalScale(0);
    // An offset of 30 starts the trophy at -210 degrees, from which `Animate` turns it to 0.
    pivot.SetLocalRotation(-(_rotationOffset + 180));
    if (_mask) PrepareMask();
}

void TrophyAppearAnimation::PrepareMask() {
    Node& mask = _mask->GetNode();
    // As a child of the image the mask follows its growth and turn.
    mask.SetParent(&_image->GetNode());
    mask.SetLocalScale(1);
    mask.SetActive(false);
    if (!_shine) return;
    Node& shine = _shine->GetNode();
    // The diagonal is long enough for the stripe to cross the mask at any angle: 50 for a mask of
    // 30 by 40. It must be set before `ShineOffset`, which reads this size.
    shine.SetSize(engine::Axis::Horizontal, mask.Size().Length());
    shine.SetLocalPosition(mask.LocalRect().Center() + ShineOffset());
    shine.SetLocalScale(1);
}

// This far from the middle the stripe lies just outside the mask.
engine::Vector2 TrophyAppearAnimation::ShineOffset() const {
    const Node& shine = _shine->GetNode();
    const float angle = shine.LocalRotation() * std::numbers::pi_v<float> / 180;
    // The vector points across the length of the stripe. Turned by 90 degrees, a stripe of 50 by
    // 10 is moved 30 to the left.
    return engine::Vector2{-std::sin(angle), std::cos(angle)} * ((shine.Size().x + shine.Size().y) / 2);
}

void TrophyAppearAnimation::Animate() {
    if (_particles) _particles->Play();
    if (_mask) _mask->GetNode().SetActive(true);

    const engine::Easing ease(engine::Ease::OutBack, _overshoot);
    engine::Sequence sequence(this);
    sequence.Append(ScaleTo(Pivot(), 1.0F, _duration).SetEase(ease))
        .Join(RotateTo(Pivot(), 0, _duration).SetEase(ease))
        .OnComplete(this, [this] { Finish(); });
    if (!_mask || !_shine) return;
    // `PrepareMask` added the offset and this subtracts it, so the stripe crosses to the opposite
    // side.
    const engine::Vector2 farSide = _image->GetNode().LocalRect().Center() - ShineOffset();
    sequence.Insert(_shineDelay,
                    MoveLocalTo(_shine->GetNode(), farSide, _shineDuration).SetEase(engine::Ease::Linear));
}

void TrophyAppearAnimation::Finish() {
    Pivot().SetLocalScale(1);
    Pivot().SetRotation(0);
    if (!_mask) return;
    Node& mask = _mask->GetNode();
    // Takes the mask off the image again; the next `PrepareMask` puts it back.
    mask.SetParent(&Pivot());
    mask.SetLocalScale(1);
    mask.SetActive(false);
}

void TrophyAppearAnimation::Stop() {
    engine::CompleteTweens(this);
    if (_particles && !_particles->IsStopped()) _particles->StopAndClear();
}

}  // namespace events
