#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/IStorage.h"
#include "data/storage/ValueData.h"

namespace ads {

// What the player's ads have earned, in US dollars, and the switches of the testers.
class AdsStorage final : public data::ISaveSource {
public:
    explicit AdsStorage(data::IStorage& storage)
        : Keyword(storage, "keyword_db"),
          TotalAdRevenue(storage, "ads_total_revenue_db"),
          CumulativeAdRevenue(storage, "ads_cumulative_ad_revenue_db"),
          LastLevelRangeRevenue(storage, "ads_last_level_range_revenue"),
          LastLevelRangeRevenueLevel(storage, "ads_last_level_range_revenue_level"),
          RewardedEnabled(storage, "is_rewarded_enable_ads_db", true),
          InstantRewarded(storage, "is_moment_showed_rewarded_db") {}

    data::ValueData<std::string> Keyword;  // the test group that was reported last
    data::ValueData<double> TotalAdRevenue;
    data::ValueData<double> CumulativeAdRevenue;  // since it last reached its threshold
    // The sum and the number of finished levels at the last report of a range of levels.
    data::ValueData<double> LastLevelRangeRevenue;
    data::ValueData<std::int64_t> LastLevelRangeRevenueLevel;

    data::ValueData<bool> RewardedEnabled;
    data::ValueData<bool> InstantRewarded;  // every request is paid at once, without a video
};

}  // namespace ads
