/*
 * Stores the current count of finished Medium, Hard and Expert levels and the current ad revenue
 * as the marks from which GameAnalyticsSender::SendRangeRevenue measures the next range.
 */
#include "meta/analytics/AdsSyncListener.h"

#include "data/statistics/ICoreLevelStatistics.h"
#include "meta/analytics/CompletedLevelsEvents.h"
#include "services/ads/AdsStorage.h"

namespace meta {

void AdsSyncListener::OnRemoteStorageSynced() {
    using enum model::ComplexityType;
    auto& storage = _database.Get<ads::AdsStorage>();
    storage.LastLevelRangeRevenueLevel.SetValue(
        CalculateCompoundCount(*_statistics.Get<statistics::ICoreLevelStatistics>(), {Medium, Hard, Expert}));
    storage.LastLevelRangeRevenue.SetValue(storage.TotalAdRevenue);
}

}  // namespace meta
