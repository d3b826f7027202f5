/*
 * Lets a source and its tokens share one state that is looked up, never announced. Each question
 * checks the flag, the deadline and then the parents, so a cancelled parent reaches its children
 * but not the other way round.
 */
#include "engine/async/Cancellation.h"

#include <algorithm>
#include <atomic>
#include <limits>
#include <vector>

#include "engine/base/Clock.h"

namespace engine {

struct CancellationState {
    std::atomic<bool> cancelled = false;
    // No time reaches infinity, so without `CancelAfter` there is no deadline.
    std::atomic<double> deadline = std::numeric_limits<double>::infinity();
    std::vector<CancellationToken> parents;

    bool IsCancelled() const {
        return cancelled || TimeInFront() >= deadline ||
               std::ranges::any_of(parents, [](const auto& parent) { return parent.IsCancelled(); });
    }
};

bool CancellationToken::IsCancelled() const {
    return _state && _state->IsCancelled();
}

CancellationSource::CancellationSource(std::initializer_list<CancellationToken> parents)
    : _state(std::make_shared<CancellationState>()) {
    // Filled before any token of this source exists and left alone afterwards, so other threads
    // can read it without a lock.
    _state->parents = parents;
}

void CancellationSource::Cancel() {
    _state->cancelled = true;
}

void CancellationSource::CancelAfter(double seconds) {
    // A further call replaces the deadline, even by a later one.
    _state->deadline = TimeInFront() + seconds;
}

CancellationToken CancellationSource::Token() const {
    CancellationToken token;
    token._state = _state;
    return token;
}

}  // namespace engine
