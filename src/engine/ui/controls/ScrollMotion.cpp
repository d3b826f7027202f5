#include "engine/ui/controls/ScrollMotion.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

constexpr float SpeedKept = 0.135F;   // the share that gliding content still has after a second
constexpr float SlowestGlide = 6;     // below this the eye sees single pixels jump
constexpr float SpringRate = 14;      // per second: back at the end after about a third of a second
constexpr float SpeedMemory = 0.04F;  // seconds; a finger that rests before it lifts does not flick
constexpr float BandStiffness = 0.55F;

// Returns how far the content moves when a finger pulls it `pulled` beyond its end. It is never a whole view.
float Stretch(float pulled, float length) {
    if (length <= 0) return 0;
    const float way = (1 - 1 / (std::abs(pulled) * BandStiffness / length + 1)) * length;
    return std::copysign(way, pulled);
}

float PullFor(float stretched, float length) {
    if (length <= 0) return 0;
    const float share = std::min(std::abs(stretched) / length, 0.99F);
    return std::copysign((1 / (1 - share) - 1) * length / BandStiffness, stretched);
}

}  // namespace

float ScrollMotion::Range::Excess(float position) const {
    if (position < low) return position - low;
    if (position > high) return position - high;
    return 0;
}

void ScrollMotion::Grab(float position, Range range, float length) {
    // Content that is caught while it springs back must not jump.
    _heldAt = range.Clamp(position) + PullFor(range.Excess(position), length);
    _measuredAt = position;
    _speed = 0;
    _isHeld = true;
}

float ScrollMotion::Follow(float fingerMoved, Range range, float length) const {
    const float wanted = _heldAt + fingerMoved;
    return range.Clamp(wanted) + Stretch(range.Excess(wanted), length);
}

void ScrollMotion::Release() {
    _isHeld = false;
    if (!_inertia) _speed = 0;
}

float ScrollMotion::Step(float position, Range range, float seconds) {
    if (seconds <= 0) return position;
    if (_isHeld) {
        const float speed = (position - _measuredAt) / seconds;
        _speed += (speed - _speed) * (1 - std::exp(-seconds / SpeedMemory));
        _measuredAt = position;
        return position;
    }
    if (range.Excess(position) != 0) return SpringBack(position, range.Clamp(position), seconds);
    return Glide(position, seconds);
}

float ScrollMotion::Glide(float position, float seconds) {
    if (std::abs(_speed) < SlowestGlide) {
        _speed = 0;
        return position;
    }
    const float before = _speed;
    _speed *= std::pow(SpeedKept, seconds);
    return position + (_speed - before) / std::log(SpeedKept);
}

float ScrollMotion::SpringBack(float position, float end, float seconds) {
    const float away = position - end;
    const float push = _speed + SpringRate * away;
    const float fade = std::exp(-SpringRate * seconds);
    const float left = (away + push * seconds) * fade;
    _speed = (push * (1 - SpringRate * seconds) - SpringRate * away) * fade;
    // Content that springs back must stop at its end instead of gliding past it.
    if (left * away <= 0 || (std::abs(left) < 0.25F && std::abs(_speed) < SlowestGlide)) {
        _speed = 0;
        return end;
    }
    return end + left;
}

bool ScrollMotion::IsMoving(float position, Range range) const {
    return _isHeld || _speed != 0 || range.Excess(position) != 0;
}

void ScrollMotion::Stop() {
    _isHeld = false;
    _speed = 0;
}

void ScrollMotion::Shift(float distance) {
    _heldAt += distance;
    _measuredAt += distance;
}

}  // namespace engine
