/*
 * Lets callers wait for the start of the attribution service through Load(), which runs LoadAsync
 * by way of a load operation. The id is not cached: both getters ask the SDK anew at each call.
 */
#pragma once

#include "core/loading/AsyncLoadOperation.h"
#include "services/analytics/IAppsflyerManager.h"

namespace analytics {
class AnalyticEvents;
}
namespace consent {
class IConsentLoader;
}
namespace sdk {
class IAppsFlyer;
}

namespace provisional {

// Starts the attribution service and reports its id, for which the remote settings wait. Until events go
// there, too.
class AttributionId final : public engine::Owner, public analytics::IAppsflyerManager {
public:
    AttributionId(consent::IConsentLoader& consentLoader, sdk::IAppsFlyer& appsFlyer,
                  analytics::AnalyticEvents& analytics)
        : _consentLoader(consentLoader), _appsFlyer(appsFlyer), _analytics(analytics) {}

    engine::Task<core::LoadingResult> Load() override { return _load.Await(); }
    // An empty id means that there is none yet; LoadAsync polls this as its condition.
    bool HasAppsFlyerId() const override { return !AppsFlyerId().empty(); }
    std::string AppsFlyerId() const override;

private:
    engine::Task<> LoadAsync();

    consent::IConsentLoader& _consentLoader;
    sdk::IAppsFlyer& _appsFlyer;
    analytics::AnalyticEvents& _analytics;
    // Declared last, so that the references above are bound before the operation is created and
    // outlive it on destruction.
    core::AsyncLoadOperation _load{*this, "AttributionId.LoadAsync", [this] { return LoadAsync(); }};
};

}  // namespace provisional
