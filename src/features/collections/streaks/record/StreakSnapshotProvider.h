#pragma once

#include <optional>
#include <vector>

#include "data/snapshot/ISnapshotProvider.h"
#include "data/snapshot/SnapshotConverter.h"
#include "features/collections/streaks/StreakData.h"

namespace core {
class ITimeProvider;
}
namespace data {
class IDatabase;
}

namespace streaks {

class IStreakDataSerializer;
class IStreaksSerializedDataStorage;
class StreaksStorage;

// The streaks of a snapshot, the oldest first.
struct StreakSnapshot {
    // This is absent if the snapshot has no readable history.
    std::optional<std::vector<StreakData>> Streaks;
};

// Takes the history to the cloud and back.
class StreakSnapshotProvider final
    : public data::IFirestoreSnapshotProvider,
      public data::IScopedSnapshotConverterT<data::FirestoreSnapshotScope, StreakSnapshot> {
public:
    StreakSnapshotProvider(IStreaksSerializedDataStorage& history, const IStreakDataSerializer& serializer,
                           const core::ITimeProvider& timeProvider, data::IDatabase& database);

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    // A readable history replaces that of the device, and the record follows from it.
    void Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions* options) override;
    StreakSnapshot Convert(const data::Snapshot& snapshot) const override;

private:
    IStreaksSerializedDataStorage& _history;
    const IStreakDataSerializer& _serializer;
    const core::ITimeProvider& _timeProvider;
    StreaksStorage& _storage;
};

}  // namespace streaks
