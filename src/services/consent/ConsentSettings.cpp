/*
 * Keeps the answers about consent in the preferences, a yes or no as 1 or 0 and a moment as
 * decimal text. Nothing is cached here, so a read goes to the preferences each time.
 */
#include "services/consent/ConsentSettings.h"

#include "engine/base/Numbers.h"
#include "engine/data/preferences/Preferences.h"

namespace consent {
namespace {

using namespace engine;

constexpr const char* TermsKey = "consent_isTermsUseConfirm";
constexpr const char* RejectKey = "consent_timeConsentReject";

}  // namespace

bool ConsentSettings::IsTermsUseConfirm() const {
    return _preferences.GetInt(TermsKey) == 1;
}

void ConsentSettings::SetTermsUseConfirm(bool isConfirmed) {
    _preferences.SetInt(TermsKey, isConfirmed ? 1 : 0);
}

DateTime ConsentSettings::TimeConsentReject() const {
    // Text that gives no number falls back to 0 instead of failing.
    return DateTime::FromBinary(ParseInt64(_preferences.GetString(RejectKey)).value_or(0));
}

void ConsentSettings::SetTimeConsentReject(DateTime time) {
    // The 64-bit value is stored as text and read back with ParseInt64, so both methods must
    // change together.
    _preferences.SetString(RejectKey, std::to_string(time.ToBinary()));
}

}  // namespace consent
