/*
 * Subscribes to the remote configs once the app has loaded, and reports the user property
 * "is_test" whenever the subscription calls back. The value is read from the configs at that
 * moment.
 */
#pragma once

#include "core/lifecycle/AppListeners.h"
#include "data/settings/IRemoteConfigsManager.h"
#include "services/analytics/AnalyticEvent.h"

namespace cheats {

class IsTestUserProperty final : public analytics::AnalyticEvent {
public:
    explicit IsTestUserProperty(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Send(bool isTester) const {
        Report(analytics::UserPropertyData("is_test", isTester, false, analytics::AnalyticsType::AppMetric));
    }
};

// Marks players who can open the debug screen as testers, so that they do not spoil the analytics.
class CheatsListener final : public core::IAppLoadedListener, public engine::Owner {
public:
    CheatsListener(data::IRemoteConfigsManager& remoteConfigs, analytics::AnalyticEvents& analytics)
        : _remoteConfigs(remoteConfigs), _analytics(analytics) {}

    void OnAppLoaded() override {
        // The callback captures this, so it must not run after the listener is gone.
        _remoteConfigs.SubscribeToValuesChangedEvent(this, [this] { OnNewConfigsLoaded(); }, true);
    }

private:
    // False is sent as well, so a player who loses the cheat panel is no longer marked as a
    // tester.
    void OnNewConfigsLoaded() { _analytics.GetEvent<IsTestUserProperty>().Send(_remoteConfigs.CheatPanel()); }

    data::IRemoteConfigsManager& _remoteConfigs;
    analytics::AnalyticEvents& _analytics;
};

}  // namespace cheats
