/*
 * Implements the handle over a shared `TweenState`, which `Tweens` also lists and steps each
 * frame. Calls pass through to that state, and a tween with neither delay nor duration is run by
 * its last handle or by awaiting it. Awaiting yields a `TweenWait`, which looks at the tween first
 * and at its token second.
 */
#include "engine/tween/Tween.h"

#include <stdexcept>

#include "engine/tween/Tweens.h"

namespace engine {

Tween::Tween(std::shared_ptr<TweenState> state) : _state(std::move(state)) {
    Tweens::Current().Add(_state);
}

Tween::~Tween() {
    constexpr long ThisAndTheRunningOnes = 2;
    // The two owners are this last handle and the list in `Tweens`. Running any sooner would miss
    // settings and hooks that are still being chained.
    if (_state && _state.use_count() == ThisAndTheRunningOnes) RunIfInstant();
}

TweenState& Tween::State() const {
    if (!_state) throw std::logic_error("this tween was never made");
    return *_state;
}

void Tween::RunIfInstant() const {
    const bool isInstant = _state->Length() == 0 && !_state->IsEndless() && !_state->IsPart();
    if (isInstant && !_state->HasBegun()) _state->Step(0);
}

void Tween::Kill() const {
    if (_state && !_state->IsPart()) _state->End();
}

void Tween::Complete(InnerCallbacks callbacks) const {
    if (_state) _state->Complete(callbacks);
}

TweenWait Tween::operator co_await() const {
    return StoppedBy({});
}

TweenWait Tween::StoppedBy(CancellationToken token) const {
    // The wait holds another handle, so the destructor could not run the tween in time. Running it
    // here also lets `await_ready` find it over.
    if (_state) RunIfInstant();
    return {*this, std::move(token), TweenWait::AtCancel::Kill};
}

TweenWait Tween::CompletedBy(CancellationToken token) const {
    if (_state) RunIfInstant();
    return {*this, std::move(token), TweenWait::AtCancel::Complete};
}

bool TweenWait::IsOver(const FrameLoop&) {
    if (!_tween.IsActive()) return true;
    if (!_token.IsCancelled()) return false;
    // The tween's hooks may end the owner of the waiting task, and this wait with it.
    const TaskFrame& task = WaitingTask();
    const TaskFrame::InUse inUse(task);
    if (_atCancel == AtCancel::Kill) {
        _tween.Kill();
    } else {
        _tween.Complete();
    }
    return !task.IsAbandoned();
}

}  // namespace engine
