#pragma once

#include "core/lifecycle/AppListeners.h"
#include "services/consent/reminder/IdfaAllowTrackingStorage.h"

namespace analytics {
class AnalyticEvents;
}

namespace consent {

class IATTProvider;

// Reports that the player went to the system's settings, and whether he allowed tracking there.
class IdfaAnalytics final : public core::IAppLoadedListener {
public:
    IdfaAnalytics(data::IDatabase& database, IATTProvider& tracking, analytics::AnalyticEvents& analytics)
        : _storage(database.Get<IdfaAllowTrackingStorage>()), _tracking(tracking), _analytics(analytics) {}

    void OnSettingsOpen();
    // Returns true if tracking is allowed now.
    bool OnReturn();
    // The system may have ended the game while the player was in its settings.
    void OnAppLoaded() override {
        if (_storage.ProceededToSettings) OnReturn();
    }

private:
    IdfaAllowTrackingStorage& _storage;
    IATTProvider& _tracking;
    analytics::AnalyticEvents& _analytics;
};

}  // namespace consent
