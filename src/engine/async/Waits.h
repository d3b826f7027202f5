#pragma once

#include <functional>

#include "engine/async/Cancellation.h"
#include "engine/async/FrameLoop.h"
#include "engine/async/Task.h"

namespace engine {

// The options of a wait: `co_await Delay(0.3, {.clock = Clock::Real})`.
struct WaitOptions {
    FramePoint point = FramePoint::Update;
    Clock clock = Clock::Game;
    // When this is cancelled, the wait throws `CancelledError` at its next visit.
    CancellationToken token = {};
};

// A wait that the frame loop asks once per frame whether it is over, first at the next visit of its point.
class Wait {
public:
    Wait(const Wait&) = delete;
    Wait& operator=(const Wait&) = delete;

    bool await_ready() const { return false; }
    template <CoroutinePromise Promise>
    void await_suspend(std::coroutine_handle<Promise> handle) {
        Begin(handle.promise());
    }
    void await_resume() const {
        if (_error) std::rethrow_exception(_error);
    }

protected:
    explicit Wait(WaitOptions options) : _options(std::move(options)) {}
    virtual ~Wait();

    virtual void OnBegin(const FrameLoop&) {}
    virtual bool IsOver(const FrameLoop& loop) = 0;
    const WaitOptions& Options() const { return _options; }
    const TaskFrame& WaitingTask() const { return *_task; }

private:
    friend class FrameLoop;
    void Begin(TaskFrame& task);
    void Unlink();

    WaitOptions _options;
    TaskFrame* _task = nullptr;
    FrameLoop* _loop = nullptr;
    Wait* _older = nullptr;
    Wait* _newer = nullptr;
    std::uint64_t _number = 0;
    std::exception_ptr _error;
};

// Waits for some seconds by the chosen clock. A delay of 0 still waits for the next frame.
class Delay final : public Wait {
public:
    explicit Delay(double seconds, WaitOptions options = {}) : Wait(std::move(options)), _seconds(seconds) {}

private:
    void OnBegin(const FrameLoop& loop) override;
    bool IsOver(const FrameLoop& loop) override;

    double _seconds;
    std::uint64_t _frame = 0;
};

class NextFrame final : public Wait {
public:
    explicit NextFrame(WaitOptions options = {}) : Wait(std::move(options)) {}

private:
    void OnBegin(const FrameLoop& loop) override { _frame = loop.Frame(); }
    bool IsOver(const FrameLoop& loop) override { return loop.Frame() > _frame; }

    std::uint64_t _frame = 0;
};

// Waits for the given point of this frame or, when that is past, of the next one.
class AtPoint final : public Wait {
public:
    explicit AtPoint(FramePoint point, CancellationToken token = {})
        : Wait({.point = point, .token = std::move(token)}) {}

private:
    bool IsOver(const FrameLoop&) override { return true; }
};

class Until final : public Wait {
public:
    explicit Until(std::function<bool()> condition, WaitOptions options = {})
        : Wait(std::move(options)), _condition(std::move(condition)) {}

private:
    bool IsOver(const FrameLoop&) override;

    std::function<bool()> _condition;
};

}  // namespace engine
