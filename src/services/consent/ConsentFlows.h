#pragma once

#include "services/consent/ConsentPolicy.h"

namespace ui {
class IToastsManager;
}

namespace consent {

class ConsentHandlers;
class ProviderConsentPolicyGoogle;

// A series of questions to the player.
class IConsentFlow {
public:
    virtual ~IConsentFlow() = default;
    virtual std::string GetConsentFlowKey() const = 0;
    virtual bool IsFlowRequired() const = 0;
    virtual engine::Task<> ExecuteConsentFlow() = 0;
};

// Runs at every start and asks for the terms of use, then personal advertising, then the system's permission.
class ConsentFlowStartup final : public IConsentFlow {
public:
    ConsentFlowStartup(ITermsOfUseConsentPolicyProvider& termsOfUse, IGDPRConsentPolicyProvider& gdpr,
                       IATTProvider& att, ConsentHandlers& handlers)
        : _termsOfUse(termsOfUse), _gdpr(gdpr), _att(att), _handlers(handlers) {}

    std::string GetConsentFlowKey() const override { return ConsentFlowKeys::Startup; }
    bool IsFlowRequired() const override { return true; }
    engine::Task<> ExecuteConsentFlow() override;

private:
    engine::Task<> Ask(IProviderConsentPolicy& provider);

    ITermsOfUseConsentPolicyProvider& _termsOfUse;
    IGDPRConsentPolicyProvider& _gdpr;
    IATTProvider& _att;
    ConsentHandlers& _handlers;
};

// Runs from the settings and lets the player decide again about personal advertising, or tells him that the
// form could not be had.
class ConsentFlowPrivacy final : public IConsentFlow {
public:
    ConsentFlowPrivacy(ProviderConsentPolicyGoogle& google, ConsentHandlers& handlers,
                       ui::IToastsManager& toasts)
        : _google(google), _handlers(handlers), _toasts(toasts) {}

    std::string GetConsentFlowKey() const override { return ConsentFlowKeys::Privacy; }
    bool IsFlowRequired() const override;
    engine::Task<> ExecuteConsentFlow() override;

private:
    ProviderConsentPolicyGoogle& _google;
    ConsentHandlers& _handlers;
    ui::IToastsManager& _toasts;
};

}  // namespace consent
