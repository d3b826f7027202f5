#pragma once

#include <cstdint>
#include <optional>
#include <set>

#include "data/snapshot/ISnapshotProvider.h"
#include "data/snapshot/SnapshotConverter.h"

namespace core {
class IFeaturesActivator;
}
namespace data {
class IDailyManager;
class IDatabase;
}  // namespace data

namespace daily {

class DailyInfo;
class DailyStorage;
class DailyTrophiesProvider;

// The won days of a snapshot.
struct DailySnapshot {
    // This is absent if the snapshot says nothing about daily puzzles.
    std::optional<std::set<std::int64_t>> CompletedDays;

    // Returns the first day of each month in which all days are won, in ascending order.
    std::vector<std::int64_t> CompletedMonths() const;
};

// Takes the won days to the cloud and back.
class DailySnapshotProvider final
    : public data::IFirestoreSnapshotProvider,
      public data::IScopedSnapshotConverterT<data::FirestoreSnapshotScope, DailySnapshot> {
public:
    DailySnapshotProvider(data::IDailyManager& manager, DailyTrophiesProvider& trophies,
                          core::IFeaturesActivator& features, data::IDatabase& database);

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    // The days and medals of the snapshot replace those of the device.
    void Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions* options) override;
    // An entry that is no date is logged and skipped.
    DailySnapshot Convert(const data::Snapshot& snapshot) const override;

private:
    void ForgetBegunLevels();

    data::IDailyManager& _manager;
    DailyTrophiesProvider& _trophies;
    core::IFeaturesActivator& _features;
    DailyStorage& _storage;
};

// The progress with more won days is the better one.
class DailySnapshotComparer final : public data::ISnapshotComparer {
public:
    explicit DailySnapshotComparer(DailyInfo& info) : _info(info) {}

    int Priority() const override { return 10; }
    int CompareTo(const data::Snapshot& snapshot) override;

private:
    DailyInfo& _info;
};

}  // namespace daily
