/*
 * Drains one locked queue through at most one pool job at a time, which keeps the functions in
 * order. The job ends when it finds the queue empty, and the next `Add` starts another.
 */
#include "engine/async/SerialWork.h"

#include "engine/async/WorkerPool.h"

namespace engine {

SerialWork::~SerialWork() {
    std::unique_lock lock(_guard);
    _hasEnded.wait(lock, [this] { return !_isRunning; });
}

void SerialWork::Add(std::move_only_function<void()> work) {
    const std::lock_guard lock(_guard);
    _queue.push_back(std::move(work));
    if (_isRunning) return;
    FrameLoop::Current().Workers().Run([this] { DoAll(); });
    _isRunning = true;
}

void SerialWork::DoAll() {
    std::unique_lock lock(_guard);
    while (!_queue.empty()) {
        std::move_only_function<void()> work = std::move(_queue.front());
        _queue.pop_front();
        lock.unlock();
        work();
        work = nullptr;
        lock.lock();
    }
    _isRunning = false;
    // Told under the lock, so that the destructor cannot go on and free the condition variable
    // during this call.
    _hasEnded.notify_all();
}

}  // namespace engine
