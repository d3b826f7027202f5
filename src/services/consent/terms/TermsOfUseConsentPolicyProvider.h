/*
 * Describes the provider for the game's own terms, which keeps its state in the consent settings
 * and leaves the asking to a view. Its status is either Required or Obtained.
 */
#pragma once

#include "services/consent/ConsentPolicy.h"

namespace core {
class ISessionInfo;
}

namespace consent {

class ConsentSettings;
class TermsOfUseView;

// The game's own terms, which everybody accepts once.
class TermsOfUseConsentPolicyProvider final : public ITermsOfUseConsentPolicyProvider {
public:
    // May write to the settings at once: for a player who updates from an old enough version the
    // terms are marked as confirmed.
    TermsOfUseConsentPolicyProvider(ConsentSettings& settings, TermsOfUseView& view,
                                    const core::ISessionInfo& session);

    engine::Task<ResultConsentPolicy> UpdateConsentInformation() override;
    engine::Task<ResultConsentPolicy> RequestConsent() override;
    TypeConsentStatus GetConsentStatus() const override;
    void ResetUserConsent() override;
    std::string GetKeyProvider() const override { return ConsentPolicyKeys::TermsOfUse; }
    bool CanProvideConsentFlow(const data::ModelUserGeoLocation&) const override { return false; }

private:
    ConsentSettings& _settings;
    TermsOfUseView& _view;
};

}  // namespace consent
