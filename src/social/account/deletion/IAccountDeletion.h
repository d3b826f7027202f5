#pragma once

#include "engine/async/Task.h"

namespace social {

// Deletes all that is known of the player, on the device and in the cloud, once he has confirmed it.
class IAccountDeletion {
public:
    virtual ~IAccountDeletion() = default;
    virtual void DeleteAccount() = 0;
};

// One step of the deletion. A class that only needs to hear of the deletion is a
// `core::IAccountDeletionListener`.
class IAccountDeletionStep {
public:
    virtual ~IAccountDeletionStep() = default;
    // The step with the lowest order runs first.
    virtual int Order() const { return 0; }
    // Such a step runs before anything else is touched. If it throws, the player keeps all and may try again.
    virtual bool IsPrecondition() const { return false; }
    virtual engine::Task<> Execute() = 0;
};

}  // namespace social
