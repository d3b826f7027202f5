#pragma once

#include "services/analytics/AnalyticEvent.h"
#include "services/consent/ConsentConsumer.h"
#include "services/consent/ConsentPolicy.h"

namespace consent {

// Reports whether the player allows personal advertising.
class ConsentUserProperty final : public analytics::AnalyticEvent {
public:
    explicit ConsentUserProperty(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}
    void Send(ConsentStatus status) const;
};

class GDPRUserProperty final : public analytics::AnalyticEvent {
public:
    explicit GDPRUserProperty(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}
    void Send(TypeConsentStatus status) const;
};

// Reports what the player said to the system's question about tracking. Android has no such question, so
// nothing is reported there.
class ATTUserProperty final : public analytics::AnalyticEvent {
public:
    explicit ATTUserProperty(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}
    void Send(const std::string& /*status*/) const {}
};

// Reports that the player is asked for consent again, by the game itself or because of a button.
class ConsentResetEvent final : public analytics::AnalyticEvent {
public:
    explicit ConsentResetEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}
    void Send(bool isAuto) const;
};

}  // namespace consent
