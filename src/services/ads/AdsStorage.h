#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/IStorage.h"
#include "data/storage/ValueData.h"

namespace ads {

// What the player's ads have earned, in US dollars.
class AdsStorage final : public data::ISaveSource {
public:
    explicit AdsStorage(data::IStorage& storage)
        : TotalAdRevenue(storage, "ads_total_revenue_db"),
          LastLevelRangeRevenue(storage, "ads_last_level_range_revenue"),
          LastLevelRangeRevenueLevel(storage, "ads_last_level_range_revenue_level") {}

    data::ValueData<double> TotalAdRevenue;
    // The sum and the number of finished levels at the last report of a range of levels.
    data::ValueData<double> LastLevelRangeRevenue;
    data::ValueData<std::int64_t> LastLevelRangeRevenueLevel;
};

}  // namespace ads
