#pragma once

#include "engine/async/Task.h"

namespace social {

// The player's progress in the cloud.
class IRemoteStorage {
public:
    virtual ~IRemoteStorage() = default;
    // Does nothing for a player who is not signed in.
    virtual engine::Task<> Write() = 0;
};

}  // namespace social
