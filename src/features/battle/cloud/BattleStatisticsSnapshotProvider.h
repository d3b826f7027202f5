#pragma once

#include <cstdint>

#include "data/snapshot/ISnapshotProvider.h"
#include "data/snapshot/SnapshotConverter.h"
#include "data/snapshot/YearRecapSnapshotScope.h"
#include "data/statistics/StatisticsSnapshot.h"

namespace data {
class IDatabase;
}

namespace battle {

class BattleStorage;

// A player's record of battles in a snapshot. `Started` and `Finished` are the wins.
struct BattleStatisticsSnapshot : statistics::DifficultySnapshot {
    std::int64_t Wins = 0;
    std::int64_t Defeats = 0;
    int WinChance = -1;
};

// Takes the counts of all battles to the cloud and back, and into the year's recap.
class BattleStatisticsSnapshotProvider final
    : public data::IFirestoreSnapshotProvider,
      public data::IScopedSnapshotWriter<data::YearRecapSnapshotScope>,
      public data::IScopedSnapshotConverterT<data::YearRecapSnapshotScope, BattleStatisticsSnapshot> {
public:
    explicit BattleStatisticsSnapshotProvider(data::IDatabase& database);

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    void Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions* options) override;
    // All is zero for a snapshot without battles. Throws when one of their counts is missing or impossible.
    BattleStatisticsSnapshot Convert(const data::Snapshot& snapshot) const override;

private:
    BattleStorage& _storage;
};

}  // namespace battle
