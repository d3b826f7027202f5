#pragma once

#include <string>

#include "engine/async/Completion.h"

namespace sdk {

// The core of the engine vendor's online services.
class IOnlineServices {
public:
    virtual ~IOnlineServices() = default;
    // The result succeeds or fails with the initialization. An empty name means the default environment.
    virtual engine::Completion<> Initialize(std::string environmentName) = 0;
};

}  // namespace sdk
