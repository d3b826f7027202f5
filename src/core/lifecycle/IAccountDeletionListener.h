#pragma once

namespace core {

// Hears that the player's account is being deleted. Whoever would write values back must stop then.
class IAccountDeletionListener {
public:
    virtual ~IAccountDeletionListener() = default;
    virtual void OnAccountDeletionStarted() {}
    virtual void OnAccountDeletionCompleted() {}
};

}  // namespace core
