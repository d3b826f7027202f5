#pragma once

#include <functional>
#include <vector>

#include "data/storage/ValueContainers.h"
#include "services/ads/mediation/AdConditions.h"

namespace analytics {
class AnalyticEvents;
}
namespace data {
class IDatabase;
class IInternetManager;
}  // namespace data

namespace ads {

class AdsStorage;

// A placement of our game. It shows nothing offline, knows whether its ad is on the screen and reports each
// successful show.
class BasePlacement : public ConditionsAdPlacement {
public:
    bool CanShow() const override;
    bool IsDisplaying() const { return _isDisplaying; }
    // Tells its listeners a result as if it came from the provider.
    void InvokeResultCallback(AdResults result) { OnResult.RaiseAll(result); }
    virtual void Hide() = 0;

protected:
    BasePlacement(std::string name, AdTypes adType, std::shared_ptr<BaseConditionsContainer> conditions,
                  data::IInternetManager& internetManager, analytics::AnalyticEvents& analytics);

    // Names the report of a successful show; empty for no report.
    virtual std::string KeyAdsShown() const = 0;
    virtual bool IsAvailableAds() const = 0;

    data::IInternetManager& InternetManager;

private:
    void TrackShow(AdResults result);

    analytics::AnalyticEvents& _analytics;
    bool _isDisplaying = false;
};

class RewardedPlacement final : public BasePlacement {
public:
    RewardedPlacement(std::string name, AdTypes adType, std::shared_ptr<BaseConditionsContainer> conditions,
                      data::IInternetManager& internetManager, analytics::AnalyticEvents& analytics,
                      data::IDatabase& database);

    bool Show() override;
    // The callback hears the next result and no other. It is kept here, so it outlives whoever has asked.
    bool Show(std::function<void(AdResults)> onResult);
    void Hide() override {}

private:
    std::string KeyAdsShown() const override { return "rewarded"; }
    bool IsAvailableAds() const override;

    AdsStorage& _storage;
    std::vector<std::function<void(AdResults)>> _waiting;
};

}  // namespace ads
