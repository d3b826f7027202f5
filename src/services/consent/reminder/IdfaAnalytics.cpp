/*
 * Follows the player's trip to the system's settings with a stored mark and two analytics events.
 * OnSettingsOpen sets the mark; OnReturn clears it and reports success only if tracking is
 * granted.
 */
#include "services/consent/reminder/IdfaAnalytics.h"

#include "services/analytics/AnalyticEvent.h"
#include "services/consent/ConsentPolicy.h"

namespace consent {

namespace {

class IdfaAnalyticsEvent final : public analytics::AnalyticEvent {
public:
    explicit IdfaAnalyticsEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}
    void SendSettingsOpen() const { SendEvent("settings_open"); }
    void SendIdfaAllowed() const { SendEvent("idfa_allowed"); }

private:
    void SendEvent(const char* name) const {
        Report(analytics::EventData("dialogs", analytics::AnalyticsType::AppMetric).Add("idfa_dialog", name));
    }
};

}  // namespace

void IdfaAnalytics::OnSettingsOpen() {
    _storage.ProceededToSettings.SetValue(true);
    _analytics.GetEvent<IdfaAnalyticsEvent>().SendSettingsOpen();
}

bool IdfaAnalytics::OnReturn() {
    // Cleared whatever the outcome, so that the next start does not evaluate the same trip again.
    _storage.ProceededToSettings.SetValue(false);
    if (!_tracking.ATTGranted()) return false;
    _analytics.GetEvent<IdfaAnalyticsEvent>().SendIdfaAllowed();
    return true;
}

}  // namespace consent
