#pragma once

#include <string>

#include "engine/base/OrderedMap.h"

namespace ads {

struct PersonalBidfloorConfig {
    bool Enabled = false;
    // Whether the floor may go on sinking below the revenue of the ad that is loaded already.
    bool CanShowBelowLoadedBidfloor = false;
    float BidfloorMultiplier = 0;
    float BidfloorDecrease = 0;  // the share that each unfilled request takes off the floor
    std::string BidfloorKey;     // the name of the parameter that carries the floor
    int RetryDelay = 0;          // in seconds
    int MaxRetries = 0;          // below 1 there is no limit
    engine::OrderedMap<std::string, std::string> ExtraParams;
};

// What was asked and paid for one displayed ad. Floors are in dollars for a thousand impressions, revenues
// for one.
struct AdPaidInfoResult {
    std::string AdUnitId;  // empty when nothing is known
    double Revenue = 0;
    double RequestedBidfloor = 0;
    int RequestAttempts = 0;
    double LoadedLatency = 0;  // seconds from the first request to the ad
    double BaseUnitRevenue = 0;
    double BidfloorUnitRevenue = 0;
    int BidfloorRequestAttemts = 0;
};

}  // namespace ads
