#pragma once

#include "data/snapshot/ISnapshotProvider.h"

namespace data {

class IDatabase;

// Takes the points to the cloud and back. Who gets progress from there is no newcomer any more.
class GeneralSnapshotProvider final : public IFirestoreSnapshotProvider {
public:
    explicit GeneralSnapshotProvider(IDatabase& database) : _database(database) {}

    void Write(Snapshot& snapshot, const ISnapshotWriteOptions* options) override;
    void Read(const Snapshot& snapshot, const ISnapshotReadOptions* options) override;

private:
    IDatabase& _database;
};

}  // namespace data
