/*
 * Drives each frame through a fixed order of steps, posted actions and visits to waiting tasks.
 * Other threads reach the main thread through `Post`, whose actions run before the first visit, so
 * a wait whose condition they meet can go on in the same frame. Objects that have ended are kept
 * until the last visit is over.
 */
#include "engine/async/FrameLoop.h"

#include <algorithm>
#include <stdexcept>
#include <thread>

#include "engine/async/Waits.h"
#include "engine/async/WorkerPool.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"

namespace engine {

namespace {

// After a stall of two seconds the game's clock still advances by only a third of a second.
constexpr double LongestDelta = 1.0 / 3;
constexpr int MostWorkers = 4;

FrameLoop* current = nullptr;
std::thread::id mainThread;

}  // namespace

FrameLoop::FrameLoop() {
    if (current) throw std::logic_error("there is a frame loop already");
    current = this;
    // Whichever thread makes the loop counts as the main thread.
    mainThread = std::this_thread::get_id();
}

FrameLoop::~FrameLoop() {
    _workers.reset();
    // `current` is cleared only after this, so destructors can still reach the loop.
    DeleteEnded();
    current = nullptr;
}

FrameLoop& FrameLoop::Current() {
    if (!current) throw std::logic_error("no frame loop runs");
    return *current;
}

bool FrameLoop::IsMainThread() {
    return std::this_thread::get_id() == mainThread;
}

double FrameLoop::Now(Clock clock) const {
    return clock == Clock::Game ? _now : RealTime();
}

void FrameLoop::RunFrame(double seconds) {
    ++_frame;
    _delta = std::clamp(seconds, 0.0, LongestDelta);
    _now += _delta;

    At(FrameStep::Input).RaiseAll();
    RunPosted();
    Visit(FramePoint::Update);
    for (const FrameStep step :
         {FrameStep::Pointer, FrameStep::Ticks, FrameStep::Starts, FrameStep::Updates, FrameStep::Tweens}) {
        At(step).RaiseAll();
    }
    Visit(FramePoint::LastUpdate);
    Visit(FramePoint::LateUpdate);
    for (const FrameStep step : {FrameStep::LateUpdates, FrameStep::Layout, FrameStep::Draw}) {
        At(step).RaiseAll();
    }
    Visit(FramePoint::EndOfFrame);
    DeleteEnded();
    At(FrameStep::Commit).RaiseAll();
}

void FrameLoop::Post(std::function<void()> action) {
    const std::lock_guard lock(_postedGuard);
    _posted.push_back(std::move(action));
}

void FrameLoop::RunPosted() {
    // An action may post others, which still belong to this frame.
    while (TakePosted()) {
        for (const auto& action : _running) {
            try {
                action();
            } catch (...) {
                LogException(std::current_exception(), "an action for the main thread failed");
            }
        }
        _running.clear();
    }
}

bool FrameLoop::TakePosted() {
    const std::lock_guard lock(_postedGuard);
    // The lock covers just the swap, so an action can call `Post` itself without blocking on it.
    _running.swap(_posted);
    return !_running.empty();
}

void FrameLoop::Visit(FramePoint point) {
    auto& waits = _waits[static_cast<std::size_t>(point)];
    // Waits made during this visit have higher numbers and stay for the next one. Otherwise a task
    // that waits again and again could keep the visit from ending.
    const std::uint64_t lastNumber = _waitsMade;
    for (Wait* wait = waits.first; wait && wait->_number <= lastNumber; wait = waits.next) {
        // The successor is kept in the list instead of a local variable, so it can still be
        // corrected while the check or the resumed task changes the list.
        waits.next = wait->_newer;
        // A cancelled token or a failed check leaves this true, so the task goes on and finds the
        // error in its wait.
        bool isOver = true;
        if (wait->_options.token.IsCancelled()) {
            wait->_error = std::make_exception_ptr(CancelledError());
        } else {
            try {
                isOver = wait->IsOver(*this);
            } catch (...) {
                wait->_error = std::current_exception();
            }
        }
        if (!isOver) continue;  // the wait may be gone by now
        // The task is fetched and the wait unlinked first, because the wait may be destroyed once
        // its task resumes.
        TaskFrame& task = *wait->_task;
        wait->Unlink();
        task.Resume();
    }
    waits.next = nullptr;
}

WorkerPool& FrameLoop::Workers() {
    if (!_workers) _workers = std::make_unique<WorkerPool>(MostWorkers);
    return *_workers;
}

void FrameLoop::DeleteAtEndOfFrame(std::shared_ptr<void> object) {
    _ended.push_back(std::move(object));
}

void FrameLoop::DeleteEnded() {
    // Destructors may end further objects.
    while (!_ended.empty()) {
        // Clearing a separate list lets destructors add to `_ended` meanwhile; the loop then takes
        // those as well.
        std::vector<std::shared_ptr<void>> ended;
        ended.swap(_ended);
        ended.clear();
    }
}

}  // namespace engine
