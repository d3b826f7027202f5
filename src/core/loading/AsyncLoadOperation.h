#pragma once

#include <functional>
#include <optional>
#include <string>

#include "core/loading/Loadable.h"

namespace core {

// Runs a loader's work once, however many wait for it, and turns every failure into a result.
//
//     engine::Task<LoadingResult> Load() override { return _load.AwaitStatus(); }
//     AsyncLoadOperation _load{*this, "ConsentLoader.LoadAsync", [this] { return LoadAsync(); }};
class AsyncLoadOperation {
public:
    // `method` names the work in the log. The work belongs to the loader.
    AsyncLoadOperation(engine::Owner& loader, std::string method, std::function<engine::Task<>()> task)
        : _loader(loader), _method(std::move(method)), _task(std::move(task)) {}
    AsyncLoadOperation(const AsyncLoadOperation&) = delete;
    AsyncLoadOperation& operator=(const AsyncLoadOperation&) = delete;

    LoadingResult Status() const { return _result.value_or(LoadingResult::Pending); }
    bool HasStarted() const { return _result.has_value(); }
    bool IsCompleted() const { return Status() != LoadingResult::Pending; }

    // Starts the work if nobody did. Never throws.
    engine::Task<LoadingResult> AwaitStatus();
    void Forget() { PerformIfNeeded(); }
    // The first result stays. The work itself may call this to report an outcome without throwing.
    void TrySetResult(LoadingResult result);
    // Forgets the outcome, so that the next call runs the work again.
    void Reset();

private:
    void PerformIfNeeded();
    engine::Task<> Perform();
    void Report(const std::exception& error) const;

    engine::Owner& _loader;
    std::string _method;
    std::function<engine::Task<>()> _task;
    std::optional<LoadingResult> _result;
};

}  // namespace core
