#pragma once

#include <condition_variable>
#include <deque>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

#include "engine/async/Cancellation.h"

namespace engine {

// Threads that do what would hold up a frame. Tasks use them through `InBackground`.
class WorkerPool {
public:
    explicit WorkerPool(int threads) : _mostThreads(threads) {}
    // Does all that is queued first, so that no file stays unwritten.
    ~WorkerPool();
    WorkerPool(const WorkerPool&) = delete;
    WorkerPool& operator=(const WorkerPool&) = delete;

    // Any thread may call. Work that is cancelled before its turn is left out; later it must check its token
    // itself. An error is logged.
    void Run(std::move_only_function<void()> work, CancellationToken token = {});

    // Blocks until all work is done. Programs without a frame loop use this.
    void WaitUntilDone();

    // Lets no work begin before the next `WaitUntilDone`. Whoever runs frames between the two finds each
    // result in the same frame again, however busy the machine is.
    void Hold();

private:
    struct Item {
        std::move_only_function<void()> work;
        CancellationToken token;
    };

    void Serve();
    void Do(Item& item);

    int _mostThreads;
    std::mutex _guard;
    std::condition_variable _hasChanged;
    std::deque<Item> _queue;
    int _busy = 0;
    bool _isHeld = false;
    bool _isEnding = false;
    std::vector<std::thread> _threads;  // started when there is work for them
};

}  // namespace engine
