#pragma once

#include "data/snapshot/IRemoteStorageSyncListener.h"
#include "data/storage/IDatabase.h"
#include "data/storage/StoredCounts.h"
#include "data/storage/ValueData.h"
#include "engine/container/Container.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class ITimeProvider;
}

namespace statistics {

class IGeneralStatistics;
class IStatisticsManager;

// The points with which the day began.
class DailyPointStorage final : public data::ISaveSource {
    data::StoredCounts _counts;

public:
    explicit DailyPointStorage(data::IStorage& storage)
        : _counts(storage),
          CurrentDate(storage, "daily_points_storage_current_date"),
          StartDayPoints(_counts, "daily_points_storage_start_day_points") {}

    data::ValueData<engine::DateTime> CurrentDate;
    data::ValueData<std::int64_t> StartDayPoints;
};

// Reports at the end of each day how many points were won on it. Points from the cloud were not won today.
class DailyPointService final : public engine::IInitializable,
                                public data::IRemoteStorageSyncListener,
                                public engine::Owner {
public:
    DailyPointService(core::ITimeProvider& timeProvider, IStatisticsManager& statistics,
                      data::IDatabase& database, analytics::AnalyticEvents& analytics);

    void Initialize() override;
    void OnRemoteStorageSynced() override { ResetPoints(); }

private:
    void OnDayPassed();
    void ResetPoints();

    core::ITimeProvider& _timeProvider;
    IGeneralStatistics& _statistics;
    DailyPointStorage& _storage;
    analytics::AnalyticEvents& _analytics;
};

}  // namespace statistics
