#pragma once

#include <functional>

#include "core/loading/ExceptionHandlers.h"
#include "engine/async/Completion.h"
#include "engine/async/Task.h"

// These functions let work fail without failing whoever waits for it. The error goes to a handler, to a
// callback or, without either, into the log, and the result is then that of `T()`:
//
//     const auto user = co_await CompleteOnMainThread(LoadUser(id), LogErrorHandler::Instance);
//
// Cancelled work is not reported. If it should have had a result, `CancelledError` is thrown instead.
namespace core {

// An empty callback drops the error.
using ErrorCallback = std::function<void(const std::exception&)>;

namespace detail {

// Deals with the error that is being caught right now.
void ReportCaught(const ErrorCallback& onError, bool hasResult);

inline ErrorCallback CallbackOf(const IExceptionHandler& handler) {
    return [&handler](const std::exception& error) { handler.Handle(error); };
}

}  // namespace detail

// The work must have ended.
template <class T>
T CompleteTask(const engine::Completion<T>& work, const ErrorCallback& onError) {
    try {
        return work.Get();
    } catch (...) {
        detail::ReportCaught(onError, !std::is_void_v<T>);
    }
    return T();
}
template <class T>
T CompleteTask(const engine::Completion<T>& work,
               const IExceptionHandler& handler = LogExceptionHandler::Instance) {
    return CompleteTask(work, detail::CallbackOf(handler));
}

// Any thread may end this work.
template <class T>
engine::Task<T> CompleteOnMainThread(engine::Completion<T> work, ErrorCallback onError) {
    co_await work.End();
    co_return CompleteTask(work, onError);
}
template <class T>
engine::Task<T> CompleteOnMainThread(engine::Task<T> work, ErrorCallback onError) {
    try {
        co_return co_await work;
    } catch (...) {
        detail::ReportCaught(onError, !std::is_void_v<T>);
    }
    co_return T();
}
template <class Work>
auto CompleteOnMainThread(Work work, const IExceptionHandler& handler = LogExceptionHandler::Instance) {
    return CompleteOnMainThread(std::move(work), detail::CallbackOf(handler));
}

}  // namespace core
