#pragma once

#include "engine/async/Task.h"

namespace core {

enum class LoadingResult { Pending = 0, Succeeded = 1, Canceled = 3, Faulted = 2 };

// Work of a start-up step that is done at once. It may be asked for more than once.
class ILoadable {
public:
    virtual ~ILoadable() = default;
    virtual void Load() = 0;
};

// Work of a start-up step that takes time. Who needs another step first awaits its `Load`.
class IAsyncLoadable {
public:
    virtual ~IAsyncLoadable() = default;
    virtual engine::Task<LoadingResult> Load() = 0;
};

}  // namespace core
