#pragma once

#include <utility>

#include "engine/async/Completion.h"
#include "engine/async/WorkerPool.h"

namespace engine {

// Calls the function, and hands on what it returns or throws.
template <class Function, class Result>
void SetResultOf(Function& work, const Completion<Result>& result) {
    try {
        if constexpr (std::is_void_v<Result>) {
            work();
            result.TrySet();
        } else {
            result.TrySet(work());
        }
    } catch (...) {
        result.TryFail(std::current_exception());
    }
}

// Runs a function on a worker thread and comes back to the main thread with its result:
//
//     const std::string text = co_await InBackground([path] { return ReadFile(path); });
//
// The function must own all it uses, since it goes on when nobody waits any more. A cancelled token ends the
// wait at once and spares work that has not begun.
template <class Function>
Task<std::invoke_result_t<Function&>> InBackground(Function work, CancellationToken token = {}) {
    const Completion<std::invoke_result_t<Function&>> result;
    FrameLoop::Current().Workers().Run(
        [work = std::move(work), result]() mutable { SetResultOf(work, result); }, token);
    co_await result.End({.token = token});
    co_return result.Take();
}

}  // namespace engine
