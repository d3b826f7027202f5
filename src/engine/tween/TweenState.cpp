/*
 * Keeps a tween's clock and drives it through delay, begin, shown positions, completion and end.
 * `Step` and `Complete` go through `Run`, which ends the tween on arrival or on an exception,
 * while a sequence moves its parts with `MoveTo` and `MoveBackTo`. Setters and hooks may end the
 * tween they are called from, which is why `MoveTo` keeps rechecking `_isOver`.
 */
#include "engine/tween/TweenState.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/base/Log.h"

namespace engine {

namespace {

// Times of a part are differences of sums, which may miss an end by a hair.
constexpr double Tiny = 1e-9;

}  // namespace

TweenState::TweenState(Owner& animated, double duration, Easing ease)
    : _animated(*this), _target(*this), _ease(std::move(ease)), _duration(duration) {
    // The negated test also refuses NaN, which `duration < 0` would let through.
    if (!(duration >= 0)) throw std::invalid_argument("a tween needs a duration of 0 or more");
    _animated.Tie(animated);
}

bool TweenState::HasTarget(const Owner* target) const {
    return (_target.Get() ? _target.Get() : _animated.Get()) == target;
}

void TweenState::SetEase(Easing ease) {
    _ease = std::move(ease);
}

void TweenState::AddHook(TweenHook kind, Owner& owner, std::function<void(double)> call) {
    _hooks.push_back({kind, &owner, std::move(call)});
}

float TweenState::Eased(double position) const {
    // Without a duration the progress is 1, which also avoids dividing 0 by 0.
    return _ease(_duration > 0 ? static_cast<float>(position / _duration) : 1.0f);
}

void TweenState::Step(double seconds) {
    // A first step of 0 still goes through, so that a new tween can begin.
    if (seconds == 0 && _hasBegun) return;
    _time += seconds;
    Run(_time, InnerCallbacks::Run);
}

void TweenState::Complete(InnerCallbacks callbacks) {
    if (_isOver || _isPart) return;
    // Otherwise `MoveTo` would wrap around to the start instead of arriving.
    _isEndless = false;
    Run(Length(), callbacks);
}

void TweenState::Run(double time, InnerCallbacks callbacks) {
    try {
        MoveTo(time, callbacks);
        if (_isComplete) End();
    } catch (...) {
        LogException(std::current_exception(), "a tween failed and was stopped");
        End();
    }
}

void TweenState::MoveTo(double time, InnerCallbacks callbacks) {
    double position = time - _delay;
    if (_isOver || _isComplete || position < -Tiny) return;
    if (!_hasBegun) {
        _hasBegun = true;
        Begin();
        Call(TweenHook::Start, 0);
        if (_isOver) return;
    }
    // A position within `Tiny` of the end counts as arrival, so rounding cannot leave the tween
    // just short of it.
    if (position > _duration - Tiny) position = std::max(position, _duration);
    if (_isEndless && position >= _duration) {
        Show(_duration, callbacks);
        if (_isOver) return;
        // With delay 1, duration 2 and time 5.5, the position 4.5 becomes 0.5 and `_time` becomes
        // 1.5. The end was shown before this, so a long frame does not skip it.
        position = _duration > 0 ? std::fmod(position, _duration) : 0;
        MoveBackTo(_delay);
        _time = _delay + position;
    }
    position = std::clamp(position, 0.0, _duration);
    Show(position, callbacks);
    if (_isOver) return;
    Call(TweenHook::Update, position);
    if (_isOver || _isEndless || position < _duration) return;
    _isComplete = true;
    Call(TweenHook::Complete, position);
}

void TweenState::MoveBackTo(double time) {
    if (_isOver || !_hasBegun) return;
    // Lets the tween arrive, and call its complete hooks, once more when it moves forward again.
    _isComplete = false;
    Show(std::clamp(time - _delay, 0.0, _duration), InnerCallbacks::Skip);
}

void TweenState::End() {
    if (_isOver) return;
    // Set first, so that `End` called again from a hook returns at once.
    _isOver = true;
    _animated.Cut();
    _target.Cut();
    EndParts();
    Call(TweenHook::Kill, std::max(0.0, _time - _delay));
}

void TweenState::Call(TweenHook kind, double elapsed) {
    // A hook may add others meanwhile: `std::list` keeps its iterators valid, and a new hook of
    // the same kind is still reached in this pass.
    for (const Hook& hook : _hooks) {
        if (hook.kind != kind || !hook.owner) continue;
        try {
            hook.call(elapsed);
        } catch (...) {
            LogException(std::current_exception(), "a tween's hook failed");
        }
    }
}

}  // namespace engine
