#pragma once

#include "data/snapshot/ISnapshotProvider.h"
#include "engine/container/Container.h"

namespace social {

class RemoteStorageSyncEvent;

// Decides between the progress from the cloud and that on the device. The two are never merged.
class SnapshotRestorer final {
public:
    SnapshotRestorer(RemoteStorageSyncEvent& syncEvent, const engine::All<data::ISnapshotComparer>& comparers,
                     const engine::All<data::IFirestoreSnapshotProvider>& providers);

    // Returns whether the snapshot has won. Then all features have read it within this call, so that it
    // reaches the disk in one piece. A section that its feature refuses as damaged is logged and left out. If
    // a feature fails for another reason, an `AggregateError` follows.
    bool Apply(const data::Snapshot& snapshot);
    // Returns whether `Apply` would replace the device's progress.
    bool IsBetter(const data::Snapshot& snapshot) const;

private:
    RemoteStorageSyncEvent& _syncEvent;
    std::vector<data::ISnapshotComparer*> _comparers;
    std::vector<data::IFirestoreSnapshotProvider*> _providers;
};

}  // namespace social
