#pragma once

#include "engine/container/Container.h"

namespace engine {

// Every service of an interface as one service, which others can then ask for late: `const Lazy<AllOf<T>>&`.
// It must be bound like any other.
template <class T>
struct AllOf : All<T> {
    explicit AllOf(const All<T>& services) : All<T>(services) {}
};

}  // namespace engine
