/*
 * Decides when a chain of coroutines is freed: at once if nothing runs it, otherwise when the last
 * `InUse` on its outermost frame goes. A task that was started alone is also freed when it ends,
 * and its error is logged then.
 */
#include "engine/async/Task.h"

#include "engine/async/Cancellation.h"
#include "engine/base/Log.h"

namespace engine {

void LogUnobserved(const std::exception_ptr& error) {
    if (!error) return;
    try {
        std::rethrow_exception(error);
    } catch (const CancelledError&) {
        // Cancellation is the ordinary end of a task that was told to stop.
    } catch (...) {
        LogException(error, "unobserved: nobody waited for this task");
    }
}

TaskFrame::InUse::~InUse() {
    if (--_top._running > 0) return;
    if (_top._abandoned || (_top._startedAlone && _top._self.done())) _top.End();
}

void TaskFrame::Resume() {
    const InUse inUse(*this);
    _self.resume();
}

void TaskFrame::Abandon() {
    if (_running > 0) {
        _abandoned = true;
    } else {
        End();
    }
}

void TaskFrame::End() {
    if (_startedAlone && _self.done()) LogUnobserved(_error);
    _self.destroy();
}

void Owner::Start(Task<void> task) {
    if (task.IsDone()) {
        LogUnobserved(task._promise->_error);
        return;
    }
    // The task must let go of the frame, or its destructor would abandon it when this call
    // returns.
    TaskFrame& frame = *std::exchange(task._promise, nullptr);
    frame._startedAlone = true;
    frame.BelongTo(*this);
}

}  // namespace engine
