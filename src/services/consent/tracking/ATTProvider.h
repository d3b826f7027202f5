#pragma once

#include "services/consent/ConsentPolicy.h"

namespace analytics {
class AnalyticEvents;
}

namespace consent {

class PreAttDialogProvider;

// Android has no such question, so tracking always counts as allowed there.
class ATTProvider final : public IATTProvider {
public:
    std::string GetATTStatus() const override { return {}; }
    bool ATTDeniedByUser() const override { return false; }
    bool ATTDialogAvailable() const override { return false; }
    bool ATTGranted() const override { return true; }
    engine::Task<bool> RequestATT() override { return engine::Finished(true); }
};

// Explains the system's question before it comes, unless Google's form has done so.
class ATTProviderDecorator final : public IATTProvider {
public:
    // `provider` asks the system.
    ATTProviderDecorator(ATTProvider& provider, PreAttDialogProvider& explanation,
                         IGDPRConsentPolicyProvider& gdpr, analytics::AnalyticEvents& events)
        : _provider(provider), _explanation(explanation), _gdpr(gdpr), _events(events) {}

    std::string GetATTStatus() const override { return _provider.GetATTStatus(); }
    bool ATTDeniedByUser() const override { return _provider.ATTDeniedByUser(); }
    bool ATTDialogAvailable() const override { return _provider.ATTDialogAvailable(); }
    bool ATTGranted() const override { return _provider.ATTGranted(); }
    engine::Task<bool> RequestATT() override;

private:
    IATTProvider& _provider;
    PreAttDialogProvider& _explanation;
    IGDPRConsentPolicyProvider& _gdpr;
    analytics::AnalyticEvents& _events;
};

}  // namespace consent
