#pragma once

#include <map>
#include <set>
#include <string>

#include "core/loading/AsyncLoadOperation.h"
#include "core/utils/RuntimePlatformInfo.h"
#include "data/settings/BaseDataRemoteConfig.h"

namespace analytics {
class IAppsflyerManager;
}
namespace consent {
class IConsentLoader;
}
namespace data {
class IDeviceInfo;
class IRemoteConfigsManager;
}  // namespace data
namespace sdk {
class IAdQuality;
}

namespace ads {

// The key of the app for each platform: assets/settings/AdQualityConfig.xml.
class IronSourceAdQualityConfig final : public engine::Owner {
public:
    static void Fields(auto& f) { f("_appKeys", &IronSourceAdQualityConfig::_appKeys); }
    std::string GetAppKey(core::RuntimePlatform platform) const {
        return _appKeys.contains(platform) ? _appKeys.at(platform) : "";
    }

private:
    std::map<core::RuntimePlatform, std::string> _appKeys;
};

// The devices on which the service is not started. The names are kept in lower case.
struct IronSourceAdsQualitySettings final : data::BaseDataRemoteConfig {
    void Parse(std::string_view json) override;
    bool IsDisabledOn(const data::IDeviceInfo& device) const;

    std::set<std::string> DisabledCPU;
    std::set<std::string> DisabledBrands;
};

// Starts the service that watches the ads for quality problems, and logs how that went.
class IronSourceAdQualityService final : public engine::Owner {
public:
    explicit IronSourceAdQualityService(sdk::IAdQuality& service) : _service(service) {}
    void Initialize(std::string appKey, std::string userId) {
        Start(InitializeAsync(std::move(appKey), std::move(userId)));
    }

private:
    engine::Task<> InitializeAsync(std::string appKey, std::string userId);

    sdk::IAdQuality& _service;
};

// Decides at the start of the game whether that service runs. It does not wait for the service's answer.
class IronSourceAdQualityLoader final : public engine::Owner, public core::IAsyncLoadable {
public:
    IronSourceAdQualityLoader(consent::IConsentLoader& consentLoader, analytics::IAppsflyerManager& appsflyer,
                              data::IRemoteConfigsManager& remoteConfigs,
                              data::IConfigProvider<IronSourceAdsQualitySettings>& settings,
                              IronSourceAdQualityService& service, const IronSourceAdQualityConfig& config,
                              const core::IRuntimePlatformInfo& platformInfo, const data::IDeviceInfo& device)
        : _consentLoader(consentLoader),
          _appsflyer(appsflyer),
          _remoteConfigs(remoteConfigs),
          _settings(settings),
          _service(service),
          _appKey(config.GetAppKey(platformInfo.RuntimePlatform())),
          _device(device) {}

    engine::Task<core::LoadingResult> Load() override { return _load.AwaitStatus(); }

private:
    engine::Task<> LoadAsync();

    consent::IConsentLoader& _consentLoader;
    analytics::IAppsflyerManager& _appsflyer;
    data::IRemoteConfigsManager& _remoteConfigs;
    data::IConfigProvider<IronSourceAdsQualitySettings>& _settings;
    IronSourceAdQualityService& _service;
    const std::string _appKey;
    const data::IDeviceInfo& _device;
    core::AsyncLoadOperation _load{*this, "IronSourceAdQualityLoader.LoadAsync",
                                   [this] { return LoadAsync(); }};
};

}  // namespace ads
