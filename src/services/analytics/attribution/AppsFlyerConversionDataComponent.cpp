/*
 * Connects the callbacks of AppsFlyer with the conversion data provider. Init subscribes to four
 * callbacks: the two about conversion data are moved to the main thread and handed to the
 * provider, and the two about opening the app by attribution are only logged. Init also has the
 * provider cache the install referrer and tells it when remote settings change.
 */
#include "services/analytics/attribution/AppsFlyerConversionDataComponent.h"

#include "core/lifecycle/MainThreadDispatcher.h"
#include "core/logging/ILoggerManager.h"
#include "data/settings/IRemoteConfigsManager.h"
#include "sdk/attribution/AppsFlyer.h"
#include "services/analytics/conversion/IConversionDataProvider.h"

namespace analytics {

AppsFlyerConversionDataComponent::AppsFlyerConversionDataComponent(
    sdk::IAppsFlyer& appsFlyer, data::IRemoteConfigsManager& rcManager,
    core::IMainThreadDispatcher& mainThreadDispatcher,
    conversion::IConversionDataProvider& conversionDataProvider, core::ILoggerManager& logger)
    : _appsFlyer(appsFlyer),
      _rcManager(rcManager),
      _mainThreadDispatcher(mainThreadDispatcher),
      _conversionDataProvider(conversionDataProvider),
      _logger(logger) {}

void AppsFlyerConversionDataComponent::Init() {
    _appsFlyer.ConversionDataSucceeded.Subscribe(this,
                                                 &AppsFlyerConversionDataComponent::OnConversionDataSuccess);
    _appsFlyer.ConversionDataFailed.Subscribe(this, &AppsFlyerConversionDataComponent::OnConversionDataFail);
    // Logged directly in the callback, without the dispatcher, since nothing is handed on to the
    // provider.
    _appsFlyer.AppOpenAttributed.Subscribe(
        this, [this](const std::string& attribution) { Log("OnAppOpenAttribution ", attribution); });
    _appsFlyer.AppOpenAttributionFailed.Subscribe(
        this, [this](const std::string& error) { Log("OnAppOpenAttributionFailure ", error); });

    _conversionDataProvider.CachePlayInstallReferrer();
    _rcManager.SubscribeToValuesChangedEvent(
        this, [this] { _conversionDataProvider.HandleSyncRemoteConfig(); }, true);
}

// The text is copied into the action, because the reference may not outlive the callback. The
// action also holds this, so the component must still exist when the dispatcher runs it.
void AppsFlyerConversionDataComponent::OnConversionDataSuccess(const std::string& conversionData) {
    _mainThreadDispatcher.Enqueue([this, conversionData] {
        Log("OnConversionDataSuccess ", conversionData);
        _conversionDataProvider.OnConversionDataSuccess(conversionData);
    });
}

// A failure takes the same way as a success, so the provider hears of either outcome on the main
// thread.
void AppsFlyerConversionDataComponent::OnConversionDataFail(const std::string& error) {
    _mainThreadDispatcher.Enqueue([this, error] {
        Log("OnConversionDataFail ", error);
        _conversionDataProvider.OnConversionDataFailure(error);
    });
}

// Callers end the callback's name with a space to part it from the text. The quotes make an empty
// text visible, as in: OnConversionDataFail "".
void AppsFlyerConversionDataComponent::Log(const char* callback, const std::string& text) const {
    if (const auto log = _logger.CreateLog()) {
        log->WithTag("Appsflyer").Append(callback).Append("\"").Append(text).Append("\"").Log();
    }
}

}  // namespace analytics
