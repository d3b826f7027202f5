/*
 * Spreads the results of the consent flows to listeners. The flows call ConsentHandlers, which
 * walks one list for updates and another for finished requests. The listeners here implement both
 * interfaces: one keeps the latest status, one serves the advertising and one serves analytics. An
 * update comes before the finished request of the same question, but at startup an update that
 * ends in an error is not followed by a finished request, so a listener must not wait for one.
 */
#pragma once

#include "engine/container/Container.h"
#include "services/consent/ConsentPolicy.h"

namespace analytics {
class AnalyticEvents;
}

namespace consent {

class IConsentConsumer;

// Holds the listeners that are told how the consent questions end.
class ConsentHandlers final {
public:
    ConsentHandlers(const engine::All<IConsentUpdateHandler>& updateHandlers,
                    const engine::All<IConsentRequestFinishedHandler>& requestFinishedHandlers)
        : _updateHandlers(updateHandlers), _requestFinishedHandlers(requestFinishedHandlers) {}

    // The listeners are called directly, one by one, so an exception from one keeps the later ones
    // from hearing the result.
    void TellUpdate(const ResultConsentPolicy& result, const std::string& flowKey) const;
    void TellRequestFinished(const ResultConsentPolicy& result, const std::string& flowKey) const;

private:
    engine::All<IConsentUpdateHandler> _updateHandlers;
    engine::All<IConsentRequestFinishedHandler> _requestFinishedHandlers;
};

// Remembers the latest consent status.
class ConsentStatusContainer final : public IConsentUpdateHandler, public IConsentRequestFinishedHandler {
public:
    // Stays at Error until the first result arrives.
    TypeConsentStatus ConsentStatus = TypeConsentStatus::Error;

    void HandleConsentUpdate(const std::string&, TypeConsentStatus consentStatus,
                             const std::string&) override {
        // The provider's key is ignored, so the last result wins: at startup the terms of use come
        // first, and the answer about personal advertising then replaces theirs.
        ConsentStatus = consentStatus;
    }
    void HandleConsentRequestFinished(const std::string&, TypeConsentStatus consentStatus,
                                      const std::string&) override {
        ConsentStatus = consentStatus;
    }
};

// Passes consent on to the advertising, and reports what the advertising then knows. Where Google has to ask
// the player first, nothing is granted: its form tells the advertising itself.
class ConsentUpdateConsumerHandler final : public IConsentUpdateHandler,
                                           public IConsentRequestFinishedHandler {
public:
    ConsentUpdateConsumerHandler(IConsentConsumer& consumer, analytics::AnalyticEvents& events)
        : _consumer(consumer), _events(events) {}

    void HandleConsentUpdate(const std::string& key, TypeConsentStatus consentStatus,
                             const std::string& flowKey) override;
    void HandleConsentRequestFinished(const std::string& key, TypeConsentStatus consentStatus,
                                      const std::string& flowKey) override;

private:
    // Sends the status that the consumer holds at this moment, not the one that was handed to the
    // handler.
    void Report() const;

    IConsentConsumer& _consumer;
    analytics::AnalyticEvents& _events;
};

// Sends the reset event for updates from Google alone, while a finished request is reported
// without a look at the provider's key.
class ConsentFlowAnalyticsHandler final : public IConsentUpdateHandler,
                                          public IConsentRequestFinishedHandler {
public:
    explicit ConsentFlowAnalyticsHandler(analytics::AnalyticEvents& events) : _events(events) {}

    void HandleConsentUpdate(const std::string& key, TypeConsentStatus consentStatus,
                             const std::string& flowKey) override;
    void HandleConsentRequestFinished(const std::string& key, TypeConsentStatus consentStatus,
                                      const std::string& flowKey) override;

private:
    analytics::AnalyticEvents& _events;
};

}  // namespace consent
