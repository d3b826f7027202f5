#pragma once

#include <string>

#include "services/analytics/AnalyticEvent.h"

namespace data {
class IFirebaseManager;
class IStorage;
}  // namespace data
namespace sdk {
struct MaxAdInfo;
}

// What is reported of the money that ads earn. All of it is in US dollars.
namespace ads {

// Reports the revenue of one impression.
class AdRevenueEvent final : public analytics::AnalyticEvent {
public:
    AdRevenueEvent(analytics::IAnalyticsManager& analyticsManager, const data::IFirebaseManager& firebase)
        : AnalyticEvent(analyticsManager), _firebase(firebase) {}
    void Send(const sdk::MaxAdInfo& ad) const;

private:
    const data::IFirebaseManager& _firebase;
};

// Reports the milestones of the player's whole revenue, each once in the life of an install.
class AdRevenueThresholdEvent final : public analytics::AnalyticEvent {
public:
    AdRevenueThresholdEvent(analytics::IAnalyticsManager& analyticsManager, data::IStorage& storage)
        : AnalyticEvent(analyticsManager), _storage(storage) {}
    void Send(double totalRevenue) const;

private:
    data::IStorage& _storage;
};

// Reports a sum of revenues, and its negative, with which the services can take it out of their totals again.
class RevenueCumulativeEvent final : public analytics::AnalyticEvent {
public:
    RevenueCumulativeEvent(analytics::IAnalyticsManager& analyticsManager,
                           const data::IFirebaseManager& firebase)
        : AnalyticEvent(analyticsManager), _firebase(firebase) {}
    void Send(double revenue) const;

private:
    const data::IFirebaseManager& _firebase;
};

}  // namespace ads
