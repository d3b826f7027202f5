#pragma once

#include "data/snapshot/ISnapshotProvider.h"
#include "data/snapshot/SnapshotConverter.h"
#include "data/snapshot/YearRecapSnapshotScope.h"
#include "data/statistics/StatisticsSnapshot.h"

namespace data {
class IDatabase;
}

namespace daily {

class DailyInfo;
class DailyStorage;

// Takes the record of daily puzzles to the cloud and back, and into the snapshot of a year.
class DailyStatisticsSnapshotProvider final
    : public data::IFirestoreSnapshotProvider,
      public data::IScopedSnapshotWriter<data::YearRecapSnapshotScope>,
      public data::IScopedSnapshotConverter<data::YearRecapSnapshotScope>,
      public data::IScopedSnapshotConverterT<data::FirestoreSnapshotScope,
                                             statistics::DailyStatisticsSnapshot> {
public:
    explicit DailyStatisticsSnapshotProvider(data::IDatabase& database);

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    // A record that is incomplete or impossible changes nothing and throws.
    void Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions* options) override;
    statistics::DailyStatisticsSnapshot Convert(const data::Snapshot& snapshot) const override;

private:
    void ReadDifficulty(const statistics::DailyStatisticsSnapshot& record);

    DailyStorage& _storage;
};

struct DailyYearRecapSnapshot {
    int CompletedDays = 0;
    int CompletedMonths = 0;
};

// Puts the numbers of won days and months into the snapshot of a year.
class DailyYearRecapSnapshotProvider final
    : public data::IScopedSnapshotWriter<data::YearRecapSnapshotScope>,
      public data::IScopedSnapshotConverterT<data::YearRecapSnapshotScope, DailyYearRecapSnapshot> {
public:
    explicit DailyYearRecapSnapshotProvider(DailyInfo& info) : _info(info) {}

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    DailyYearRecapSnapshot Convert(const data::Snapshot& snapshot) const override;

private:
    DailyInfo& _info;
};

}  // namespace daily
