#pragma once

#include "engine/async/Completion.h"

namespace engine {

// Returns a token that is cancelled after so many seconds in which the game is not paused:
// `co_await answer.Wait({.token = Within(10)})`.
inline CancellationToken Within(double seconds) {
    CancellationSource limit;
    limit.CancelAfter(seconds);
    return limit.Token();
}

// Waits for the end of some work, but no longer than so many seconds in which the game is not paused. Returns
// whether it has ended: `if (!co_await EndsWithin(10, search)) co_return nullptr;`. The work itself goes on.
template <class T>
Task<bool> EndsWithin(double seconds, Completion<T> work, CancellationToken token = {}) {
    const CancellationToken limit = Within(seconds);
    work.IgnoreError();  // the caller looks at an outcome that comes in time
    co_await Until([&] { return work.IsDone() || limit.IsCancelled(); }, {.token = std::move(token)});
    co_return work.IsDone();
}

}  // namespace engine
