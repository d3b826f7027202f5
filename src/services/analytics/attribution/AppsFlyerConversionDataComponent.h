#pragma once

#include <string>

#include "engine/base/Event.h"
#include "services/analytics/attribution/IAppsflyerComponent.h"

namespace conversion {
class IConversionDataProvider;
}
namespace core {
class ILoggerManager;
class IMainThreadDispatcher;
}  // namespace core
namespace data {
class IRemoteConfigsManager;
}
namespace sdk {
class IAppsFlyer;
}

namespace analytics {

// Hands on what the attribution service says about the origin of this install, and has the store's referrer
// read anew when the remote settings change.
class AppsFlyerConversionDataComponent final : public IAppsflyerComponent, public engine::Owner {
public:
    AppsFlyerConversionDataComponent(sdk::IAppsFlyer& appsFlyer, data::IRemoteConfigsManager& rcManager,
                                     core::IMainThreadDispatcher& mainThreadDispatcher,
                                     conversion::IConversionDataProvider& conversionDataProvider,
                                     core::ILoggerManager& logger);

    void Init() override;

private:
    void OnConversionDataSuccess(const std::string& conversionData);
    void OnConversionDataFail(const std::string& error);
    void Log(const char* callback, const std::string& text) const;

    sdk::IAppsFlyer& _appsFlyer;
    data::IRemoteConfigsManager& _rcManager;
    core::IMainThreadDispatcher& _mainThreadDispatcher;
    conversion::IConversionDataProvider& _conversionDataProvider;
    core::ILoggerManager& _logger;
};

}  // namespace analytics
