#pragma once

#include <string>

#include "engine/async/Completion.h"

namespace sdk {

// Code on the server that is run by its name, for the signed-in player.
class IFirebaseFunctions {
public:
    virtual ~IFirebaseFunctions() = default;
    // The result fails if the function does.
    virtual engine::Completion<> Call(std::string region, std::string name) = 0;
};

}  // namespace sdk
