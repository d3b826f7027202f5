#pragma once

#include "engine/async/Cancellation.h"

namespace engine {

// Returns a token that is cancelled after so many seconds in which the game is not paused:
// `co_await answer.Wait({.token = Within(10)})`.
inline CancellationToken Within(double seconds) {
    CancellationSource limit;
    limit.CancelAfter(seconds);
    return limit.Token();
}

}  // namespace engine
