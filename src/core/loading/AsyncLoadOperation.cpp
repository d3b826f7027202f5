#include "core/loading/AsyncLoadOperation.h"

#include <fmt/format.h>

#include "engine/async/AggregateError.h"
#include "engine/async/Waits.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Log.h"

using namespace engine;

namespace core {

namespace {

std::string InnerText(const std::exception& error) {
    try {
        std::rethrow_if_nested(error);
    } catch (const std::exception& inner) {
        return inner.what();
    } catch (...) {
        return "unknown error";
    }
    return {};
}

std::string TextOf(const std::exception_ptr& error) {
    try {
        std::rethrow_exception(error);
    } catch (const std::exception& known) {
        return known.what();
    } catch (...) {
        return "unknown error";
    }
}

}  // namespace

Task<LoadingResult> AsyncLoadOperation::Await() {
    PerformIfNeeded();
    co_await Until([this] { return IsCompleted(); });
    co_return Status();
}

void AsyncLoadOperation::TrySetResult(LoadingResult result) {
    if (!IsCompleted()) _result = result;
}

void AsyncLoadOperation::Reset() {
    if (IsCompleted()) _result.reset();
}

void AsyncLoadOperation::PerformIfNeeded() {
    if (_result) return;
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
    LogError(fmt::format(
        "[Loading] An error occured while performing Async load operation {}: {}\nInner exception: {}",
        _method, error.what(), InnerText(error)));
}

}  // namespace core
