/*
 * Answers for the game's own terms from one stored yes or no. The status is derived from that
 * flag, RequestConsent sets it once the view is done, and a reset clears it, so that the status is
 * Required again.
 */
#include "services/consent/terms/TermsOfUseConsentPolicyProvider.h"

#include "core/session/ISessionInfo.h"
#include "services/consent/ConsentSettings.h"
#include "services/consent/terms/TermsOfUseView.h"

namespace consent {

using namespace engine;

TermsOfUseConsentPolicyProvider::TermsOfUseConsentPolicyProvider(ConsentSettings& settings,
                                                                 TermsOfUseView& view,
                                                                 const core::ISessionInfo& session)
    : _settings(settings), _view(view) {
    // Older versions asked in another way and kept no note of it.
    if (session.IsUpdateFromBefore("1.18", 2)) _settings.SetTermsUseConfirm(true);
}

TypeConsentStatus TermsOfUseConsentPolicyProvider::GetConsentStatus() const {
    return _settings.IsTermsUseConfirm() ? TypeConsentStatus::Obtained : TypeConsentStatus::Required;
}

Task<ResultConsentPolicy> TermsOfUseConsentPolicyProvider::UpdateConsentInformation() {
    // Nothing has to be fetched, so the result is ready at once.
    return Finished(ResultConsentPolicy{GetKeyProvider(), GetConsentStatus()});
}

Task<ResultConsentPolicy> TermsOfUseConsentPolicyProvider::RequestConsent() {
    co_await _view.Show();
    // Stored only after the view has finished. If Show throws, the flag stays as it was.
    _settings.SetTermsUseConfirm(true);
    co_return ResultConsentPolicy{GetKeyProvider(), TypeConsentStatus::Obtained};
}

void TermsOfUseConsentPolicyProvider::ResetUserConsent() {
    _settings.SetTermsUseConfirm(false);
}

}  // namespace consent
