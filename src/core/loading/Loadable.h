#pragma once

#include "engine/async/Task.h"

namespace core {

enum class LoadingResult { Pending = 0, Succeeded = 1, Canceled = 3, Faulted = 2 };

// A synchronous start-up step. It may be called more than once.
class ILoadable {
public:
    virtual ~ILoadable() = default;
    virtual void Load() = 0;
};

// A start-up step that takes time. A step that depends on another one awaits that one's `Load`.
class IAsyncLoadable {
public:
    virtual ~IAsyncLoadable() = default;
    virtual engine::Task<LoadingResult> Load() = 0;
};

}  // namespace core
