/*
 * Passes the rounded seconds until a timer's end to its listeners, at each update and on
 * subscribing.
 */
#include "core/time/Timers.h"

#include <algorithm>

#include "engine/base/Numbers.h"

namespace core {

using namespace engine;

void TimerBase::AddCallbacks(Owner* owner, std::function<void(std::int64_t)> callback) {
    if (!callback) return;
    _callbacks.Subscribe(owner, std::move(callback));
    UpdateTimer(TimeProvider::Now());
}

void TimerBase::UpdateTimer(DateTime now) {
    if (!_isActive) return;
    // 0.4 s before the end gives 0 and 0.6 s after it gives -1. The lower limit keeps
    // `IsCompleted`, which tests for exactly -1, true from then on.
    _seconds = std::max<std::int64_t>(RoundHalfToEven((_endTime - now).TotalSeconds()), -1);
    _callbacks.RaiseAll(_seconds);
}

}  // namespace core
