/*
 * Joins several pieces of work into one wait, either to the end of all or up to the first failure.
 */
#include "engine/async/Combine.h"

#include <algorithm>

namespace engine {

Task<> WhenAll(std::vector<Task<>> tasks) {
    std::vector<std::exception_ptr> errors;
    // The tasks already run side by side, so awaiting them in turn takes about as long as the
    // slowest. Catching inside the loop lets the later ones finish too.
    for (Task<>& task : tasks) {
        try {
            co_await task;
        } catch (...) {
            errors.push_back(std::current_exception());
        }
    }
    ThrowErrors(errors);
}

Task<> Pause(double seconds, WaitOptions options) {
    co_await Delay(seconds, std::move(options));
}

Task<> AllOrFirstFailure(std::vector<Completion<>> completions, WaitOptions options) {
    const auto isOver = [&] {
        return std::ranges::any_of(completions, &Completion<>::HasFailed) ||
               std::ranges::all_of(completions, &Completion<>::IsDone);
    };
    // An empty list is over at once, since `all_of` holds for it.
    if (!isOver()) co_await Until(isOver, std::move(options));
    for (const Completion<>& completion : completions) {
        // `Get` throws here, so with several failures the first in the list wins, not the
        // earliest.
        if (completion.HasFailed()) completion.Get();
    }
}

}  // namespace engine
