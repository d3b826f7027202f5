#pragma once

#include "engine/container/Container.h"
#include "services/consent/ConsentPolicy.h"

namespace core {
class ITimeProvider;
}
namespace data {
class IRemoteConfigsManager;
}

namespace consent {

class ConsentSettings;

// Resets the stored consent, so that every question is asked again.
class ServiceConsentPolicy final {
public:
    explicit ServiceConsentPolicy(const engine::All<IProviderConsentPolicy>& providers)
        : _providers(providers) {}
    void ResetUserConsent();

private:
    engine::All<IProviderConsentPolicy> _providers;
};

// After how many days a player may be asked again; 0 for never.
class IConsentCooldown {
public:
    virtual ~IConsentCooldown() = default;
    virtual int CooldownDays() const = 0;
};

class RemoteConfigConsentCooldown final : public IConsentCooldown {
public:
    explicit RemoteConfigConsentCooldown(const data::IRemoteConfigsManager& settings) : _settings(settings) {}
    int CooldownDays() const override;

private:
    const data::IRemoteConfigsManager& _settings;
};

class IConsentPolicyReset {
public:
    virtual ~IConsentPolicyReset() = default;
    // Makes the questions be asked again if the time for that has come.
    virtual void TryReset() = 0;
};

// Asks players who have declined anew, some time later. The game does not use it at present: whoever declined
// is left in peace.
class ConsentPolicyReset final : public IConsentRequestFinishedHandler, public IConsentPolicyReset {
public:
    ConsentPolicyReset(ServiceConsentPolicy& service, const IConsentCooldown& cooldown,
                       ConsentSettings& settings, const core::ITimeProvider& time)
        : _service(service), _cooldown(cooldown), _settings(settings), _time(time) {}

    void HandleConsentRequestFinished(const std::string& key, TypeConsentStatus consentStatus,
                                      const std::string& flowKey) override;
    void TryReset() override;
    // Like `TryReset`, but also works when the player has not declined or the cooldown is switched off.
    void TryFinishCooldown();

private:
    ServiceConsentPolicy& _service;
    const IConsentCooldown& _cooldown;
    ConsentSettings& _settings;
    const core::ITimeProvider& _time;
};

}  // namespace consent
