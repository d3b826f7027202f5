#include "data/internet/NetworkStatusAnalytics.h"

#include "data/internet/IInternetManager.h"
#include "services/analytics/AnalyticEvent.h"

namespace data {

namespace {

class NetworkStatusEvent final : public analytics::AnalyticEvent {
public:
    explicit NetworkStatusEvent(analytics::IAnalyticsManager& analyticsManager)
        : AnalyticEvent(analyticsManager) {}
    void Send(bool status) const {
        Report(analytics::EventData("technical", analytics::AnalyticsType::AppMetric)
                   .StartGroup("connection_status")
                   .Add(status ? "on" : "off", Undefined));
    }
};

}  // namespace

void NetworkStatusAnalytics::Initialize() {
    UpdateStatus();
    _internetManager.OnReachabilityChanged.Subscribe(this, &NetworkStatusAnalytics::UpdateStatus);
}

void NetworkStatusAnalytics::UpdateStatus() {
    _analytics.GetEvent<NetworkStatusEvent>().Send(_internetManager.IsActive());
}

}  // namespace data
