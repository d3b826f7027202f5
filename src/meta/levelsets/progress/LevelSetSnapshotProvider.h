#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "data/snapshot/ISnapshotProvider.h"

namespace data {
class IDatabase;
}

namespace levelsets {

class LevelSetStorage;

// How far the owner of a snapshot has come in one set.
struct LevelSetSnapshot {
    std::string Id;
    int StartedCount = 0;
    int FinishedCount = 0;
};

// Carries the record of one set to the cloud and back. The level in progress is not part of the snapshot.
class LevelSetSnapshotProvider final : public data::IFirestoreSnapshotProvider {
public:
    LevelSetSnapshotProvider(const std::string& id, data::IDatabase& database);

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    // Changes nothing while the same player has a level in progress and has won none of the set elsewhere.
    void Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions* options) override;

    // Returns nothing if the snapshot knows nothing of the set.
    static std::optional<LevelSetSnapshot> Convert(const data::Snapshot& snapshot, const std::string& id);

private:
    const std::string _name;
    LevelSetStorage& _storage;
};

}  // namespace levelsets
