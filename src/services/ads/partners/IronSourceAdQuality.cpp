/*
 * Starts the ad quality service once consent, the attribution data and the remote settings have
 * been loaded, unless the device is on a disabled list. The loader decides, and the service class
 * does the start and logs its outcome.
 */
#include "services/ads/partners/IronSourceAdQuality.h"

#include "data/device/DeviceInfo.h"
#include "data/settings/IRemoteConfigsManager.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/data/json/JsonNode.h"
#include "sdk/ads/AdPartners.h"
#include "services/analytics/IAppsflyerManager.h"
#include "services/consent/IConsentLoader.h"

namespace ads {

using namespace engine;

void IronSourceAdsQualitySettings::Parse(std::string_view text) {
    // An empty text leaves both sets as they are; while they are empty, no device is disabled.
    if (text.empty()) return;
    const JsonNode json = JsonNode::Parse(text);
    for (const JsonNode& name : json["disabled_cpu"].Children()) DisabledCPU.insert(ToLower(name.Value()));
    for (const JsonNode& name : json["disabled_brands"].Children())
        DisabledBrands.insert(ToLower(name.Value()));
}

bool IronSourceAdsQualitySettings::IsDisabledOn(const data::IDeviceInfo& device) const {
    // Whole names are compared, without regard to case: an entry "abc1" matches "ABC1" but not
    // "ABC12". One match in either set is enough.
    return DisabledCPU.contains(ToLower(device.Processor())) ||
           DisabledBrands.contains(ToLower(device.Brand()));
}

// The texts are taken by value, so the coroutine keeps its own copies while it waits.
Task<> IronSourceAdQualityService::InitializeAsync(std::string appKey, std::string userId) {
    const std::optional<sdk::AdQualityError> error = co_await _service.Initialize(appKey, userId).Wait();
    LogInfo(error ? "[IronSourceAdQuality] AdQualitySdkInitFailed " + error->name +
                        " message: " + error->message
                  : "[IronSourceAdQuality] AdQualitySdkInitSuccess");
}

Task<> IronSourceAdQualityLoader::LoadAsync() {
    // Without consent nothing further is loaded and the service stays off.
    if (co_await _consentLoader.Load() != core::LoadingResult::Succeeded) co_return;
    co_await _appsflyer.Load();
    co_await _remoteConfigs.Load();
    // Read only after the remote configs have loaded, so that the lists they bring can count.
    if (_settings.Get().IsDisabledOn(_device)) co_return;
    // The service takes the player's id only at its start.
    _appsflyer.WhenIdKnown(this, [this](const std::string& id) { _service.Initialize(_appKey, id); });
}

}  // namespace ads
