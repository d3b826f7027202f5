#pragma once

namespace core {

// Hears that the player's account is being deleted. A listener must stop storing values from then on.
class IAccountDeletionListener {
public:
    virtual ~IAccountDeletionListener() = default;
    virtual void OnAccountDeletionStarted() {}
    virtual void OnAccountDeletionCompleted() {}
};

}  // namespace core
