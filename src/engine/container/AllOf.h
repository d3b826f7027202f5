#pragma once

#include "engine/container/Container.h"

namespace engine {

// Bundles all services of an interface as one service, which others can then ask for lazily: `const
// Lazy<AllOf<T>>&`. It must be bound like any other.
template <class T>
struct AllOf : All<T> {
    explicit AllOf(const All<T>& services) : All<T>(services) {}
};

}  // namespace engine
