/*
 * Threads share one queue under one lock, and one condition variable tells of new work, finished
 * work and the end of a hold or of the pool. `Run` queues an item and starts a thread only if the
 * idle ones are too few; `Serve` does the items without the lock.
 */
#include "engine/async/WorkerPool.h"

#include <utility>

#include "engine/base/Log.h"

namespace engine {

WorkerPool::~WorkerPool() {
    {
        const std::lock_guard lock(_guard);
        _isEnding = true;
        _isHeld = false;
    }
    _hasChanged.notify_all();
    for (std::thread& thread : _threads) thread.join();
}

void WorkerPool::Run(std::move_only_function<void()> work, CancellationToken token) {
    {
        const std::lock_guard lock(_guard);
        _queue.push_back({std::move(work), std::move(token)});
        const auto threads = static_cast<int>(_threads.size());
        // With 3 threads of which 2 are busy, one queued item is covered; a second one needs a
        // fourth thread, if `_mostThreads` allows it.
        const bool hasIdleThread = static_cast<int>(_queue.size()) <= threads - _busy;
        if (!hasIdleThread && threads < _mostThreads) _threads.emplace_back(&WorkerPool::Serve, this);
    }
    // `WaitUntilDone` sleeps on the same variable, so waking just one sleeper could miss the
    // threads.
    _hasChanged.notify_all();
}

void WorkerPool::Hold() {
    const std::lock_guard lock(_guard);
    _isHeld = true;
}

void WorkerPool::WaitUntilDone() {
    std::unique_lock lock(_guard);
    if (std::exchange(_isHeld, false)) _hasChanged.notify_all();
    _hasChanged.wait(lock, [this] { return _queue.empty() && _busy == 0; });
}

void WorkerPool::Serve() {
    std::unique_lock lock(_guard);
    while (true) {
        _hasChanged.wait(lock, [this] { return (!_queue.empty() && !_isHeld) || _isEnding; });
        if (_queue.empty()) return;
        Item item = std::move(_queue.front());
        _queue.pop_front();
        ++_busy;
        lock.unlock();
        Do(item);
        item = {};  // what the work holds must be freed here, before anyone is told that it is done
        lock.lock();
        --_busy;
        _hasChanged.notify_all();
    }
}

void WorkerPool::Do(Item& item) {
    if (item.token.IsCancelled()) return;
    try {
        item.work();
    } catch (...) {
        LogException(std::current_exception(), "work in the background failed");
    }
}

}  // namespace engine
