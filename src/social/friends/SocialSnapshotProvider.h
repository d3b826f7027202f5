#pragma once

#include "data/snapshot/ISnapshotProvider.h"

namespace data {
class IDatabase;
}

namespace social {

class SocialStorage;

// Puts the player's code into his cloud save, where other players' queries find it.
class SocialSnapshotProvider final : public data::IFirestoreSnapshotProvider {
public:
    static constexpr const char* Key = "SocialID";

    explicit SocialSnapshotProvider(data::IDatabase& database);

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    void Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions* options) override;
    // The code belongs to the account, whichever progress wins.
    void PartialRead(const data::Snapshot& snapshot) override;

private:
    SocialStorage& _storage;
};

}  // namespace social
