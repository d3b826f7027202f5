#pragma once

#include <coroutine>
#include <exception>
#include <optional>
#include <utility>

#include "engine/base/Owner.h"

namespace engine {

// What all running coroutines have in common.
//
// Coroutines that await each other form a chain; only its innermost one is suspended at a wait, and only its
// outermost one (`Top`) can be given to an owner. Code that continues a suspended coroutine from outside does
// it through `Resume`, because the chain may end, and take its owner with it, while it runs.
class TaskFrame : public Belonging {
public:
    // Continues this coroutine, which must be suspended at a wait.
    void Resume();

    // Keeps a chain from being freed while code on the stack uses it; when the last such code is done, a
    // chain that has ended meanwhile is freed.
    class InUse {
    public:
        explicit InUse(const TaskFrame& frame) : _top(const_cast<TaskFrame&>(frame.Top())) {
            ++_top._running;
        }
        ~InUse();
        InUse(const InUse&) = delete;
        InUse& operator=(const InUse&) = delete;

    private:
        TaskFrame& _top;
    };

    // Returns true once the owner of the chain has ended. The chain then runs to its next wait and no
    // further.
    bool IsAbandoned() const { return Top()._abandoned; }

protected:
    explicit TaskFrame(std::coroutine_handle<> self) : _self(self) {}
    ~TaskFrame() override = default;

    void OnOwnerEnded() override { Abandon(); }
    // Frees the chain now or, while it runs, at its next wait.
    void Abandon();

    const TaskFrame& Top() const {
        const TaskFrame* frame = this;
        while (frame->_awaiter) frame = frame->_awaiter;
        return *frame;
    }

    std::exception_ptr _error;

private:
    friend class Owner;
    template <class T>
    friend class Task;
    template <class T>
    friend class TaskPromise;

    void End();

    std::coroutine_handle<> _self;
    TaskFrame* _awaiter = nullptr;
    int _running = 0;
    bool _startedAlone = false;
    bool _abandoned = false;
};

// Through such a promise a wait finds the coroutine that it suspends.
template <class Promise>
concept CoroutinePromise = std::derived_from<Promise, TaskFrame>;

// Lets every `co_await` of a chain whose owner has ended wait for ever instead.
template <class Awaiter>
class WhileOwned {
public:
    // `make` gives the awaiter, which cannot be moved when it is a wait.
    template <class Make>
    WhileOwned(const Make& make, const TaskFrame& frame) : _awaiter(make()), _frame(frame) {}

    bool await_ready() { return !_frame.IsAbandoned() && _awaiter.await_ready(); }

    template <class Promise>
    std::coroutine_handle<> await_suspend(std::coroutine_handle<Promise> handle) {
        if (_frame.IsAbandoned()) return std::noop_coroutine();
        using Result = decltype(_awaiter.await_suspend(handle));
        if constexpr (std::is_void_v<Result>) {
            _awaiter.await_suspend(handle);
            return std::noop_coroutine();
        } else {
            return _awaiter.await_suspend(handle);
        }
    }

    decltype(auto) await_resume() { return _awaiter.await_resume(); }

private:
    Awaiter _awaiter;
    const TaskFrame& _frame;
};

template <class T>
class TaskResult {
public:
    template <class U = T>
    void return_value(U&& value) {
        _value.emplace(std::forward<U>(value));
    }

protected:
    T TakeValue() { return std::move(*_value); }

private:
    std::optional<T> _value;
};

template <>
class TaskResult<void> {
public:
    void return_void() {}

protected:
    void TakeValue() {}
};

template <class T>
class TaskPromise final : public TaskFrame, public TaskResult<T> {
public:
    TaskPromise() : TaskFrame(std::coroutine_handle<TaskPromise>::from_promise(*this)) {}

    Task<T> get_return_object() { return Task<T>(*this); }
    std::suspend_never initial_suspend() noexcept { return {}; }
    void unhandled_exception() { _error = std::current_exception(); }

    struct AtEnd {
        bool await_ready() noexcept { return false; }
        std::coroutine_handle<> await_suspend(std::coroutine_handle<TaskPromise> handle) noexcept {
            const TaskFrame* awaiter = handle.promise()._awaiter;
            return awaiter ? awaiter->_self : std::noop_coroutine();
        }
        void await_resume() noexcept {}
    };
    AtEnd final_suspend() noexcept { return {}; }

    template <class Awaitable>
    auto await_transform(Awaitable&& awaitable) {
        if constexpr (requires { awaitable.operator co_await(); }) {
            using Awaiter = decltype(awaitable.operator co_await());
            return WhileOwned<Awaiter>([&] { return awaitable.operator co_await(); }, *this);
        } else {
            // The operand is held by reference, since it lives in the coroutine until the wait is over.
            return WhileOwned<Awaitable&&>(
                [&]() -> Awaitable&& { return std::forward<Awaitable>(awaitable); }, *this);
        }
    }

    T Take() {
        if (this->_error) std::rethrow_exception(this->_error);
        return this->TakeValue();
    }
};

// Work that takes time, written as a coroutine. It runs at once, inside the call, up to its first real wait.
// Either await it (then it ends with whoever awaits) or give it to an owner: `Start(PlayAnimation())`.
template <class T = void>
class [[nodiscard, clang::coro_lifetimebound]] Task {
public:
    using promise_type = TaskPromise<T>;

    Task(Task&& other) noexcept : _promise(std::exchange(other._promise, nullptr)) {}
    Task& operator=(Task&& other) noexcept {
        std::swap(_promise, other._promise);
        return *this;
    }
    ~Task() {
        if (_promise) _promise->Abandon();
    }

    bool IsDone() const { return _promise->_self.done(); }

    // Only `co_await` calls these.
    bool await_ready() const { return IsDone(); }
    template <CoroutinePromise Promise>
    void await_suspend(std::coroutine_handle<Promise> handle) {
        _promise->_awaiter = &handle.promise();
    }
    T await_resume() { return _promise->Take(); }

private:
    friend class Owner;
    friend promise_type;
    explicit Task(promise_type& promise) : _promise(&promise) {}

    promise_type* _promise;
};

// Returns a task that is already finished with this value.
template <class T>
Task<T> Finished(T value) {
    co_return value;
}

// Logs the error of work that nobody waited for. A cancellation is not logged.
void LogUnobserved(const std::exception_ptr& error);

}  // namespace engine
