/*
 * Holds the running tweens and advances them once a frame by the scaled frame time. `BeginFrame`
 * notes how many there are, and `Step` moves them and then drops the ended ones. Until that moment
 * ended tweens keep their places, so loops by index stay valid while hooks and actions add to the
 * list.
 */
#include "engine/tween/Tweens.h"

#include <stdexcept>

#include "engine/async/FrameLoop.h"

namespace engine {

namespace {

Tweens* current = nullptr;

template <class Action>
void ForTweensOf(const Owner* target, const Action& action) {
    const auto& running = Tweens::Current().Running();
    // Tweens that an action starts lie beyond this count and are left alone.
    const std::size_t count = running.size();
    for (std::size_t i = 0; i < count; ++i) {
        // The tween is looked up anew each time, since an action may start tweens, which moves the list.
        const std::shared_ptr<TweenState> tween = running[i];
        if (!tween->IsOver() && !tween->IsPart() && tween->HasTarget(target)) action(*tween);
    }
}

}  // namespace

Tweens::Tweens(FrameLoop& loop) : _loop(loop) {
    if (current) throw std::logic_error("the tweens of this frame loop run already");
    current = this;
    loop.At(FrameStep::Input).Subscribe(this, &Tweens::BeginFrame);
    loop.At(FrameStep::Tweens).Subscribe(this, &Tweens::Step);
}

Tweens::~Tweens() {
    EndLifetime();
    // The size is read anew each time, so tweens started by kill hooks are ended too. `current`
    // must stay set until then for them to be added.
    for (std::size_t i = 0; i < _running.size(); ++i) _running[i]->End();
    current = nullptr;
}

Tweens& Tweens::Current() {
    if (!current) throw std::logic_error("no tweens run: make `Tweens` beside the frame loop");
    return *current;
}

void Tweens::Add(std::shared_ptr<TweenState> tween) {
    _running.push_back(std::move(tween));
}

void Tweens::Step() {
    const double seconds = _loop.Delta() * _timeScale;
    const std::size_t count = _running.size();
    for (std::size_t i = 0; i < count; ++i) {
        // This refers to the tween itself, so it stays valid when a hook adds tweens and the
        // vector moves its pointers.
        TweenState& tween = *_running[i];
        // If 3 tweens existed at the input step, a fourth gets 0 seconds, so without a delay it
        // shows its start rather than being a frame ahead.
        if (!tween.IsOver() && !tween.IsPart()) tween.Step(i < _olderThanFrame ? seconds : 0);
    }
    DropEnded();
}

void Tweens::DropEnded() {
    std::size_t kept = 0;
    for (auto& tween : _running) {
        // From A, B, C, D with A and C ended, B and D move to the front in order, which leaves two
        // empty pointers for `resize` to cut off.
        if (tween->IsOver() || tween->IsPart()) {
            _ended.push_back(std::move(tween));
        } else {
            std::swap(_running[kept++], tween);
        }
    }
    _running.resize(kept);
    // Ended tweens are freed only now that the list is in order again, since destroying what they hold may
    // start tweens.
    _ended.clear();
}

void KillTweens(const Owner* target) {
    ForTweensOf(target, [](TweenState& tween) { tween.End(); });
}

void CompleteTweens(const Owner* target, InnerCallbacks callbacks) {
    ForTweensOf(target, [&](TweenState& tween) { tween.Complete(callbacks); });
}

}  // namespace engine
