/*
 * Declares the analytics events of the offers feature. The public methods fix the action word and
 * the private senders build the event, so callers can't pass a wrong word.
 */
#pragma once

#include <cstdint>
#include <string>

#include "services/analytics/EventWithLevels.h"

namespace meta {

class IOffer;

// Reports that an offer begins or runs out.
class OfferEvent final : public analytics::AnalyticEvent {
public:
    explicit OfferEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Show(const IOffer* offer) const { Send(offer, "show"); }
    // Must be sent while the offer is still set, since its name is read here.
    void Expired(const IOffer* offer) const { Send(offer, "expired"); }

private:
    void Send(const IOffer* offer, const char* action) const;
};

// Opening and closing go through ReportWithLevels, which is why this derives from EventWithLevels.
// Claim uses the plain Report.
class OfferDialogEvent final : public analytics::EventWithLevels {
public:
    using EventWithLevels::EventWithLevels;

    // Takes the name and not the offer, so no offer has to be running.
    void Show(const std::string& offerName) const { SendWithLevels(offerName, "open"); }
    void Close(const std::string& offerName) const { SendWithLevels(offerName, "close"); }
    void Claim(const std::string& offerName) const;

private:
    void SendWithLevels(const std::string& offerName, const char* action) const;
};

// Reports that the player takes what he has received.
class ClaimAnalyticEvent final : public analytics::AnalyticEvent {
public:
    explicit ClaimAnalyticEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Send() const;
};

}  // namespace meta
