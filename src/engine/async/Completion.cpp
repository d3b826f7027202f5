/*
 * Keeps the outcome of a completion consistent between threads. The step goes from open to claimed
 * to done, and the error is written in between, so whoever sees "done" also sees the whole
 * outcome.
 */
#include "engine/async/Completion.h"

#include <stdexcept>

namespace engine {

CompletionState::~CompletionState() {
    if (!_isSeen) LogUnobserved(_error);
}

bool CompletionState::Claim() {
    Step expected = Step::Open;
    return _step.compare_exchange_strong(expected, Step::Claimed);
}

bool CompletionState::TryFail(std::exception_ptr error) {
    if (!Claim()) return false;
    _error = std::move(error);
    Publish();
    return true;
}

const std::exception_ptr& CompletionState::Error() {
    static const std::exception_ptr None;
    if (!IsDone()) return None;
    // Any look at a finished outcome counts, even through `HasFailed`, and keeps the destructor
    // from logging the error.
    _isSeen = true;
    return _error;
}

void CompletionState::ThrowError() {
    if (!IsDone()) throw std::logic_error("there is no result yet");
    if (Error()) std::rethrow_exception(_error);
}

}  // namespace engine
