#pragma once

#include <condition_variable>
#include <deque>
#include <functional>
#include <mutex>

#include "engine/async/Background.h"

namespace engine {

// Runs functions in the background one after the other, in the order in which they were added. What only
// these functions touch needs no lock, and they may use whatever outlives this object:
//
//     _disk.Run([this, line] { _file.Append(line); });
//     const int count = co_await _disk.Run([this] { return _file.Count(); }).Wait();
class SerialWork {
public:
    SerialWork() = default;
    // Waits until all is done, so that no file stays unwritten.
    ~SerialWork();
    SerialWork(const SerialWork&) = delete;
    SerialWork& operator=(const SerialWork&) = delete;

    // The work is done whether or not anybody waits for it. An error that nobody looks at is logged.
    template <class Function>
    Completion<std::invoke_result_t<Function&>> Run(Function work) {
        const Completion<std::invoke_result_t<Function&>> result;
        Add([work = std::move(work), result]() mutable { SetResultOf(work, result); });
        return result;
    }

private:
    void Add(std::move_only_function<void()> work);
    void DoAll();

    std::mutex _guard;
    std::condition_variable _hasEnded;
    std::deque<std::move_only_function<void()>> _queue;
    bool _isRunning = false;
};

}  // namespace engine
