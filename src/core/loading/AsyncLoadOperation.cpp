/*
 * Keeps the whole state of an operation in one optional: empty means not started, Pending means
 * running, and any other value is the outcome until a reset. Callers start the work through
 * PerformIfNeeded and then wait for that value to change, so they share a single run.
 */
#include "core/loading/AsyncLoadOperation.h"

#include <fmt/format.h>

#include "engine/async/AggregateError.h"
#include "engine/async/Waits.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/ErrorText.h"
#include "engine/base/Log.h"

namespace core {

using namespace engine;

Task<LoadingResult> AsyncLoadOperation::AwaitStatus() {
    PerformIfNeeded();
    co_await Until([this] { return IsCompleted(); });
    co_return Status();
}

void AsyncLoadOperation::TrySetResult(LoadingResult result) {
    if (!IsCompleted()) _result = result;
}

void AsyncLoadOperation::Reset() {
    // A running operation is left alone, so a reset cannot start a second run beside the first.
    if (IsCompleted()) _result.reset();
}

void AsyncLoadOperation::PerformIfNeeded() {
    if (_result) return;
    // Set before the start, so that a call made while the work runs finds a value and does not
    // start it again.
    _result = LoadingResult::Pending;
    _loader.Start(Perform());
}

Task<> AsyncLoadOperation::Perform() {
    LogInfo("[Loading] Starting load operation: " + _method);
    try {
        co_await _task();
    } catch (const CancelledError&) {
        TrySetResult(LoadingResult::Canceled);
        LogError(fmt::format("[Loading] Async load operation {} was canceled", _method));
    } catch (const std::exception& error) {
        TrySetResult(LoadingResult::Faulted);
        Report(error);
    }
    // Also reached after a catch. The first result stays, so this overwrites neither a failure nor
    // an outcome that the work reported itself.
    TrySetResult(LoadingResult::Succeeded);
    LogInfo(fmt::format("[Loading] Completed load operation {} with result: {}", _method,
                        EnumExtensions<LoadingResult>::ToString(Status())));
}

void AsyncLoadOperation::Report(const std::exception& error) const {
    if (const auto* several = dynamic_cast<const AggregateError*>(&error)) {
        LogError(fmt::format("[Loading] Multiple errors occured while performing Async load operation {}:\n",
                             _method));
        for (const std::exception_ptr& inner : several->Flatten()) LogError(TextOf(inner));
        LogError("=================");
        return;
    }
    const std::exception_ptr inner = InnerOf(error);
    LogError(fmt::format(
        "[Loading] An error occured while performing Async load operation {}: {}\nInner exception: {}",
        _method, error.what(), inner ? TextOf(inner) : ""));
}

}  // namespace core
