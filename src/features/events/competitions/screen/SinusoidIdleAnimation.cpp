/*
 * Adds a sine sway to whatever position and rotation its node has. Update computes the wanted
 * offset, and Set applies its difference from the last one, so moves by other code in between are
 * kept. Disabling asks for an offset of zero, which takes the sway out again.
 */
#include "features/events/competitions/screen/SinusoidIdleAnimation.h"

#include <algorithm>
#include <cmath>

#include "engine/async/FrameLoop.h"
#include "engine/base/Random.h"
#include "engine/scene/Node.h"

namespace events {

float SinusoidIdleAnimation::Sinusoid::At(double time) const {
    return amplitude * static_cast<float>(std::sin((time + offset) * frequency));
}

void SinusoidIdleAnimation::WhenEnabled() {
    _phase = _randomOffsetRange * engine::Random::Shared().Value();
    _activeTime = 0;
}

void SinusoidIdleAnimation::Update() {
    _activeTime += engine::FrameLoop::Current().Delta();
    const float ease =
        _easeInTime == 0 ? 0 : std::clamp(static_cast<float>(_activeTime) / _easeInTime, 0.0F, 1.0F);
    const double time = _activeTime + _phase;
    Set(engine::Vector2{_horizontal.At(time), _vertical.At(time)} * ease, _rotation.At(time) * ease);
}

void SinusoidIdleAnimation::Set(engine::Vector2 shift, float rotation) {
    engine::Node& node = GetNode();
    // After a shift of 3, a new shift of 5 moves the node by 2.
    node.SetAnchoredPosition(node.AnchoredPosition() + shift - std::exchange(_lastShift, shift));
    node.SetLocalRotation(node.LocalRotation() + rotation - std::exchange(_lastRotation, rotation));
}

}  // namespace events
