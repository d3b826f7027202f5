#pragma once

#include <string>

#include "sdk/ads/MaxSdk.h"
#include "services/ads/mediation/AdTypes.h"
#include "services/analytics/AnalyticEvent.h"

// What is reported of the display of an ad, and of the ad units.
namespace ads {

struct AdPaidInfoResult;

// Base of the reports that need nothing but their arguments.
class AdEventBase : public analytics::AnalyticEvent {
public:
    explicit AdEventBase(analytics::IAnalyticsManager& analyticsManager) : AnalyticEvent(analyticsManager) {}
};

struct AdStartedEvent final : AdEventBase {
    using AdEventBase::AdEventBase;
    void Send(const std::string& placement, AdTypes type, const sdk::MaxAdInfo& ad) const;
};

// Reports that a show has succeeded.
struct AdShownEvent final : AdEventBase {
    using AdEventBase::AdEventBase;
    void Send(const std::string& key) const;
};

// Reports that an ad was paid for, with the floor that was asked for it.
struct AdShowEvent final : AdEventBase {
    using AdEventBase::AdEventBase;
    void Send(AdTypes type, const sdk::MaxAdInfo& ad, const AdPaidInfoResult& paid) const;
};

// Reports that `AdVeil` had to close an ad that never reported its end.
struct AdForceHiddenEvent final : AdEventBase {
    using AdEventBase::AdEventBase;
    void Send(AdTypes type, const sdk::MaxAdInfo& ad) const;
};

struct AdDisplayFailedEvent final : AdEventBase {
    using AdEventBase::AdEventBase;
    void Send(AdTypes type, const sdk::MaxErrorInfo& error, const sdk::MaxAdInfo& ad) const;
};

// Reports the ad units' ids. Nothing is sent if there are none.
struct AdUnitsEvent final : AdEventBase {
    using AdEventBase::AdEventBase;
    void Applied(const AdUnitsByType& ids) const { Send({"remote_ad_units_apply"}, ids); }
    void Invalid(const AdUnitsByType& ids) const { Send({"ad_units_apply_failed", "invalid"}, ids); }
    void InvalidFormat(const AdUnitsByType& ids) const {
        Send({"ad_units_apply_failed", "invalid_format"}, ids);
    }

private:
    void Send(std::initializer_list<const char*> groups, const AdUnitsByType& ids) const;
};

// Returns the codes and messages of an error, as all reports write them.
engine::Json::Object DescribeError(const sdk::MaxErrorInfo& error);

}  // namespace ads
