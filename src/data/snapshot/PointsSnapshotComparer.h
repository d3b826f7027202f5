#pragma once

#include "data/snapshot/ISnapshotProvider.h"
#include "data/snapshot/Snapshot.h"
#include "data/statistics/StatisticsStorage.h"
#include "data/storage/IDatabase.h"

namespace data {

// The progress with more points wins. A snapshot whose points are missing or damaged is left to the next
// comparer.
class PointsSnapshotComparer final : public ISnapshotComparer {
public:
    explicit PointsSnapshotComparer(IDatabase& database)
        : _points(database.Get<statistics::StatisticsStorage>().Points) {}

    int Priority() const override { return 0; }
    int CompareTo(const Snapshot& snapshot) override {
        const auto* points = snapshot.TryReadNested<std::int64_t>("Progression", "Points");
        return points && *points >= 0 ? (*points > _points) - (*points < _points) : 0;
    }

private:
    ValueData<std::int64_t>& _points;
};

}  // namespace data
