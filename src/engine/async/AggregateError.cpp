/*
 * Bundles the errors of several tasks and decides which of them to throw. An exception pointer
 * shows its type only when it is thrown again, so both the search for cancellations and `Flatten`
 * rethrow each error and sort it by the handler that catches it.
 */
#include "engine/async/AggregateError.h"

#include "engine/async/Cancellation.h"
#include "engine/base/ErrorText.h"

namespace engine {

namespace {

bool IsCancellation(const std::exception_ptr& error) {
    try {
        std::rethrow_exception(error);
    } catch (const CancelledError&) {
        return true;
    } catch (...) {
        return false;
    }
}

}  // namespace

// `_errors` is declared before `_text`, so it is filled by the time its size is read. Two errors
// give "2 errors; " and then both texts, parted by "; ".
AggregateError::AggregateError(std::vector<std::exception_ptr> errors)
    : _errors(std::move(errors)), _text(std::to_string(_errors.size()) + " errors") {
    for (const std::exception_ptr& error : _errors) _text.append("; ").append(TextOf(error));
}

std::vector<std::exception_ptr> AggregateError::Flatten() const {
    std::vector<std::exception_ptr> all;
    for (const std::exception_ptr& error : _errors) {
        try {
            std::rethrow_exception(error);
        } catch (const AggregateError& inner) {
            // The call repeats for aggregates inside aggregates, so the list holds none at any
            // depth.
            const std::vector<std::exception_ptr> below = inner.Flatten();
            all.insert(all.end(), below.begin(), below.end());
        } catch (...) {
            all.push_back(error);
        }
    }
    return all;
}

void ThrowErrors(const std::vector<std::exception_ptr>& errors) {
    if (errors.empty()) return;
    std::vector<std::exception_ptr> real;
    for (const std::exception_ptr& error : errors) {
        if (!IsCancellation(error)) real.push_back(error);
    }
    if (real.size() > 1) throw AggregateError(real);
    // A cancellation gets out only if there was nothing else: a cancelled task and one real error
    // throw the real error alone.
    std::rethrow_exception(real.empty() ? errors.front() : real.front());
}

}  // namespace engine
