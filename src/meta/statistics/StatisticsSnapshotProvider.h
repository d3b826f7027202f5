#pragma once

#include <memory>
#include <optional>

#include "data/snapshot/ISnapshotProvider.h"
#include "data/snapshot/SnapshotConverter.h"
#include "data/snapshot/YearRecapSnapshotScope.h"
#include "data/statistics/StatisticsSnapshot.h"

namespace data {
class IDatabase;
class ILevelInfosManager;
}  // namespace data
namespace model {
class LevelInfo;
}

namespace statistics {

class StatisticsStorage;

// Takes the record of classic levels to the cloud and back, and into the snapshot of a year.
class StatisticsSnapshotProvider final
    : public data::IFirestoreSnapshotProvider,
      public data::IScopedSnapshotWriter<data::YearRecapSnapshotScope>,
      public data::IScopedSnapshotConverter<data::YearRecapSnapshotScope>,
      public data::IScopedSnapshotConverterT<data::FirestoreSnapshotScope,
                                             std::optional<StatisticsSnapshot>> {
public:
    StatisticsSnapshotProvider(data::ILevelInfosManager& levels, data::IDatabase& database);

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    // Replaces the local statistics and drops a level in progress. The player who has begun it keeps it,
    // together with the record of its difficulty, unless he has won such a level elsewhere. An incomplete
    // record changes nothing and throws.
    void Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions* options) override;
    // Returns nothing if the snapshot has no statistics.
    std::optional<StatisticsSnapshot> Convert(const data::Snapshot& snapshot) const override;

private:
    void Read(model::ComplexityType difficulty, const DifficultySnapshot& record);
    std::shared_ptr<model::LevelInfo> LevelToKeep(const data::Snapshot& snapshot,
                                                  const StatisticsSnapshot& statistics) const;

    data::ILevelInfosManager& _levels;
    StatisticsStorage& _storage;
};

}  // namespace statistics
