#pragma once

#include "data/snapshot/ISnapshotProvider.h"

namespace data {
class IDatabase;
}

namespace social {

// Takes the points to the cloud and back. A player who gets progress from the cloud no longer counts as new.
class GeneralSnapshotProvider final : public data::IFirestoreSnapshotProvider {
public:
    explicit GeneralSnapshotProvider(data::IDatabase& database) : _database(database) {}

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    void Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions* options) override;

private:
    data::IDatabase& _database;
};

}  // namespace social
