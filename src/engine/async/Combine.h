#pragma once

#include <vector>

#include "engine/async/AggregateError.h"
#include "engine/async/Completion.h"

namespace engine {

// Tasks run from the moment they are made, so several go on side by side until they are awaited here. All run
// to their end; after that one error is thrown as it is and several as an `AggregateError`.
template <class T>
Task<std::vector<T>> WhenAll(std::vector<Task<T>> tasks) {
    std::vector<T> results;
    std::vector<std::exception_ptr> errors;
    for (Task<T>& task : tasks) {
        try {
            results.push_back(co_await task);
        } catch (...) {
            errors.push_back(std::current_exception());
        }
    }
    ThrowErrors(errors);
    co_return results;
}
Task<> WhenAll(std::vector<Task<>> tasks);

template <class T>
Task<> WithoutResult(Task<T> task) {
    co_await task;
}

// Waits for tasks of any types and drops their results: `co_await WhenAll(_loader.Load(), Pause(2))`.
template <class... T>
Task<> WhenAll(Task<T>... tasks) {
    std::vector<Task<>> all;
    (all.push_back(WithoutResult(std::move(tasks))), ...);
    return WhenAll(std::move(all));
}

// A delay in the form of a task, so that it can be passed to `WhenAll`.
Task<> Pause(double seconds, WaitOptions options = {});

// Lets a task run on by itself in its owner, as `Start` does, with a result that any number can wait for.
// When the owner ends first, the result is "cancelled".
template <class T>
Completion<T> Share(Owner& owner, Task<T> task) {
    struct EndsInAnyCase {
        Completion<T> result;
        ~EndsInAnyCase() { result.TryCancel(); }
    };
    constexpr auto finish = [](Task<T> work, Completion<T> result) -> Task<> {
        const EndsInAnyCase guard{result};
        try {
            if constexpr (std::is_void_v<T>) {
                co_await work;
                result.TrySet();
            } else {
                result.TrySet(co_await work);
            }
        } catch (...) {
            result.TryFail(std::current_exception());
        }
    };
    Completion<T> result;
    owner.Start(finish(std::move(task), result));
    return result;
}

// Waits for the first of the completions to end and returns its index, counted from 0. The others go on.
template <class... T>
Task<int> FirstOf(Completion<T>... completions) {
    const auto findFirst = [&] {
        int index = -1;
        int number = 0;
        ((index = index < 0 && completions.IsDone() ? number : index, ++number), ...);
        return index;
    };
    if (findFirst() < 0) co_await Until([&] { return findFirst() >= 0; });
    co_return findFirst();
}

// Waits until all completions have ended or one has failed, and then throws that error. The others go on.
Task<> AllOrFirstFailure(std::vector<Completion<>> completions, WaitOptions options = {});

}  // namespace engine
