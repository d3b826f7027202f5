#pragma once

#include <string>

#include "engine/async/Task.h"

namespace data {
struct ModelUserGeoLocation;
}

namespace consent {

enum class TypeConsentStatus { Error, Unknown, NotRequired, Required, Obtained };

namespace ConsentFlowKeys {
constexpr const char* Startup = "startup";
constexpr const char* Privacy = "privacy";
}  // namespace ConsentFlowKeys

namespace ConsentPolicyKeys {
constexpr const char* TermsOfUse = "TermsOfUse";
constexpr const char* Google = "Google";
}  // namespace ConsentPolicyKeys

// The outcome of a request for consent.
struct ResultConsentPolicy {
    std::string KeyProvider;
    TypeConsentStatus ConsentStatus = TypeConsentStatus::Error;
    int ErrorCode = 0;
    std::string ErrorMessage;
};

// Knows whether the player has to be asked for one kind of consent, and asks.
class IProviderConsentPolicy {
public:
    virtual ~IProviderConsentPolicy() = default;
    virtual engine::Task<ResultConsentPolicy> UpdateConsentInformation() = 0;
    virtual engine::Task<ResultConsentPolicy> RequestConsent() = 0;
    virtual TypeConsentStatus GetConsentStatus() const = 0;
    virtual void ResetUserConsent() = 0;
    virtual std::string GetKeyProvider() const = 0;
    // Returns whether the provider has a form for the rules that apply at this location.
    virtual bool CanProvideConsentFlow(const data::ModelUserGeoLocation& location) const = 0;
};
class ITermsOfUseConsentPolicyProvider : public virtual IProviderConsentPolicy {};
class IGDPRConsentPolicyProvider : public virtual IProviderConsentPolicy {};

// The system's own question whether other companies may track the player.
class IATTProvider {
public:
    virtual ~IATTProvider() = default;
    virtual std::string GetATTStatus() const = 0;
    virtual bool ATTDeniedByUser() const = 0;
    virtual bool ATTDialogAvailable() const = 0;
    virtual bool ATTGranted() const = 0;
    virtual engine::Task<bool> RequestATT() = 0;
};

// A listener that is told before any form is shown, and after one was.
class IConsentUpdateHandler {
public:
    virtual ~IConsentUpdateHandler() = default;
    virtual void HandleConsentUpdate(const std::string& key, TypeConsentStatus consentStatus,
                                     const std::string& flowKey) = 0;
};
class IConsentRequestFinishedHandler {
public:
    virtual ~IConsentRequestFinishedHandler() = default;
    virtual void HandleConsentRequestFinished(const std::string& key, TypeConsentStatus consentStatus,
                                              const std::string& flowKey) = 0;
};

}  // namespace consent
