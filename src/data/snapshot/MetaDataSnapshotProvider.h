#pragma once

#include "core/time/TimeProvider.h"
#include "data/snapshot/ISnapshotProvider.h"
#include "data/snapshot/Snapshot.h"
#include "data/snapshot/YearRecapSnapshotScope.h"
#include "sdk/device/DeviceFacts.h"

namespace data {

// Writes down when and by which version of the game a snapshot was made.
class MetaDataSnapshotProvider final : public IFirestoreSnapshotProvider,
                                       public IScopedSnapshotWriter<YearRecapSnapshotScope> {
public:
    explicit MetaDataSnapshotProvider(const sdk::DeviceFacts& device) : _device(device) {}

    void Write(Snapshot& snapshot, const ISnapshotWriteOptions* /*options*/) override {
        snapshot.Write("!Version", _device.version).Write("!SaveTime", core::TimeProvider::Now());
    }
    void Read(const Snapshot& /*snapshot*/, const ISnapshotReadOptions* /*options*/) override {}

private:
    const sdk::DeviceFacts& _device;
};

}  // namespace data
