#include "engine/async/Waits.h"

namespace engine {

Wait::~Wait() {
    Unlink();
}

void Wait::Begin(TaskFrame& task) {
    FrameLoop& loop = FrameLoop::Current();
    _task = &task;
    _loop = &loop;
    _number = ++loop._waitsMade;
    OnBegin(loop);

    auto& waits = loop._waits[static_cast<std::size_t>(_options.point)];
    _older = waits.last;
    (_older ? _older->_newer : waits.first) = this;
    waits.last = this;
}

void Wait::Unlink() {
    if (!_loop) return;
    auto& waits = _loop->_waits[static_cast<std::size_t>(_options.point)];
    if (waits.next == this) waits.next = _newer;
    (_older ? _older->_newer : waits.first) = _newer;
    (_newer ? _newer->_older : waits.last) = _older;
    _loop = nullptr;
}

void Delay::OnBegin(const FrameLoop& loop) {
    _frame = loop.Frame();
    _seconds += loop.Now(Options().clock);
}

bool Delay::IsOver(const FrameLoop& loop) {
    constexpr double Rounding = 1e-9;  // ten steps of a tenth are a little less than one
    return loop.Frame() > _frame && loop.Now(Options().clock) + Rounding >= _seconds;
}

bool Until::IsOver(const FrameLoop&) {
    // The condition may end the owner of the waiting task, and this wait with it.
    const TaskFrame& task = WaitingTask();
    const TaskFrame::InUse inUse(task);
    return _condition() && !task.IsAbandoned();
}

}  // namespace engine
