#pragma once

#include "data/snapshot/ISnapshotProvider.h"
#include "data/snapshot/PointsSnapshotConverter.h"
#include "data/snapshot/YearRecapSnapshotScope.h"

namespace core {
class ISessionInfo;
}
namespace statistics {
class IStatisticsManager;
}

namespace recap {

// Puts the player's points into the snapshot of a year.
class PointsYearRecapSnapshotProvider final
    : public data::IScopedSnapshotWriter<data::YearRecapSnapshotScope>,
      public data::IScopedSnapshotConverterT<data::YearRecapSnapshotScope, data::PointsSnapshot> {
public:
    explicit PointsYearRecapSnapshotProvider(statistics::IStatisticsManager& statistics)
        : _statistics(statistics) {}

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    data::PointsSnapshot Convert(const data::Snapshot& snapshot) const override;

private:
    statistics::IStatisticsManager& _statistics;
};

struct SessionsDataSnapshot {
    std::int64_t DaysInGame = 0;
    std::int64_t SessionsCount = 0;
};

// Puts the numbers of the player's visits into the snapshot of a year.
class SessionsDataYearRecapSnapshotProvider final
    : public data::IScopedSnapshotWriter<data::YearRecapSnapshotScope>,
      public data::IScopedSnapshotConverterT<data::YearRecapSnapshotScope, SessionsDataSnapshot> {
public:
    explicit SessionsDataYearRecapSnapshotProvider(core::ISessionInfo& session) : _session(session) {}

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    // A number that is missing reads as 1.
    SessionsDataSnapshot Convert(const data::Snapshot& snapshot) const override;

private:
    core::ISessionInfo& _session;
};

}  // namespace recap
