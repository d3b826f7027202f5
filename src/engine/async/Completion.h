#pragma once

#include <atomic>
#include <exception>
#include <memory>
#include <optional>
#include <type_traits>
#include <utility>
#include <variant>

#include "engine/async/Waits.h"

namespace engine {

// The part of a completion that does not depend on the kind of its value.
class CompletionState {
public:
    CompletionState() = default;
    ~CompletionState();
    CompletionState(const CompletionState&) = delete;
    CompletionState& operator=(const CompletionState&) = delete;

    bool IsDone() const { return _step.load(std::memory_order_acquire) == Step::Done; }
    // Returns true for the one caller who may set the outcome and then publish it.
    bool Claim();
    void Publish() { _step.store(Step::Done, std::memory_order_release); }
    bool TryFail(std::exception_ptr error);
    // Returns null unless the work has failed. An error that nobody looks at is logged in the end.
    const std::exception_ptr& Error();
    void ThrowError();
    void IgnoreError() { _isSeen = true; }

private:
    enum class Step { Open, Claimed, Done };
    std::atomic<Step> _step = Step::Open;
    std::atomic<bool> _isSeen = false;
    std::exception_ptr _error;
};

// Waits for the end, whatever it is.
class EndWait : public Wait {
public:
    EndWait(std::shared_ptr<const CompletionState> state, WaitOptions options)
        : Wait(std::move(options)), _state(std::move(state)) {}

    bool await_ready() const { return _state->IsDone(); }

private:
    bool IsOver(const FrameLoop&) override { return _state->IsDone(); }

    std::shared_ptr<const CompletionState> _state;
};

template <class T>
class ResultWait;

// A result that comes later: a value, an error or "cancelled". The first to set it wins, from any thread, and
// any number of tasks wait for it: `co_await answer.Wait()`. They go on at their next visit by the frame
// loop, never inside the call that sets it, and at once when it is done already. Copies mean the same result.
template <class T = void>
class Completion {
public:
    Completion() : _state(std::make_shared<State>()) {}

    template <class... Value>
        requires(sizeof...(Value) == (std::is_void_v<T> ? 0 : 1))
    bool TrySet(Value&&... value) const {
        if (!_state->Claim()) return false;
        _state->value.emplace(std::forward<Value>(value)...);
        _state->Publish();
        return true;
    }
    bool TryFail(std::exception_ptr error) const { return _state->TryFail(std::move(error)); }
    bool TryCancel() const { return TryFail(std::make_exception_ptr(CancelledError())); }

    bool IsDone() const { return _state->IsDone(); }
    bool HasFailed() const { return _state->Error() != nullptr; }
    // An error that comes later is not logged.
    void IgnoreError() const { _state->IgnoreError(); }

    // A cancelled token ends only the wait; the work goes on.
    ResultWait<T> Wait(WaitOptions options = {}) const { return {*this, std::move(options)}; }
    EndWait End(WaitOptions options = {}) const { return {_state, std::move(options)}; }

    // Returns the result of a completion that is done. `Take` moves it out and leaves nothing for others.
    T Get() const {
        _state->ThrowError();
        if constexpr (!std::is_void_v<T>) return _state->value.value();
    }
    T Take() const {
        _state->ThrowError();
        if constexpr (!std::is_void_v<T>) return std::move(_state->value).value();
    }

private:
    friend class ResultWait<T>;
    struct State : CompletionState {
        std::optional<std::conditional_t<std::is_void_v<T>, std::monostate, T>> value;
    };
    std::shared_ptr<State> _state;
};

template <class T>
class ResultWait final : public EndWait {
public:
    ResultWait(const Completion<T>& completion, WaitOptions options)
        : EndWait(completion._state, std::move(options)), _completion(completion) {}
    // Whoever stops waiting, or ends meanwhile, does not care for the outcome any more.
    ~ResultWait() override { _completion.IgnoreError(); }

    T await_resume() const {
        Wait::await_resume();
        return _completion.Get();
    }

private:
    Completion<T> _completion;
};

}  // namespace engine
