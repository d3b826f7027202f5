#pragma once

#include "data/snapshot/ISnapshotProvider.h"
#include "data/snapshot/Snapshot.h"
#include "social/account/IAuthenticationManager.h"

namespace social {

// Writes down which account of a login provider has made a snapshot, for the support team.
class UserIdSnapshotProvider final : public data::IFirestoreSnapshotProvider {
public:
    explicit UserIdSnapshotProvider(const IAuthenticationManager& authentication)
        : _authentication(authentication) {}

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* /*options*/) override {
        snapshot.Write("ProviderID", _authentication.ProviderUserID());
    }
    void Read(const data::Snapshot& /*snapshot*/, const data::ISnapshotReadOptions* /*options*/) override {}

private:
    const IAuthenticationManager& _authentication;
};

}  // namespace social
