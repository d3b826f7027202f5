#pragma once

#include "data/snapshot/ISnapshotProvider.h"

namespace data {

class IDatabase;

// Takes the player's currencies to the cloud and back.
class InventorySnapshotProvider final : public IFirestoreSnapshotProvider {
public:
    explicit InventorySnapshotProvider(IDatabase& database) : _database(database) {}

    void Write(Snapshot& snapshot, const ISnapshotWriteOptions* options) override;
    // A currency that the snapshot lacks stays as it is. No change is reported as an income.
    void Read(const Snapshot& snapshot, const ISnapshotReadOptions* options) override;

private:
    IDatabase& _database;
};

}  // namespace data
