#pragma once

#include <optional>
#include <string>

#include "engine/async/Completion.h"

namespace sdk {

enum class ConsentStatus { Unknown, NotRequired, Required, Obtained };
enum class PrivacyOptionsRequirementStatus { Unknown, NotRequired, Required };

struct FormError {
    int ErrorCode = 0;
    std::string Message;
};

struct ConsentRequestParameters {
    bool TagForUnderAgeOfConsent = false;
};

// Google's consent form for personal advertising, the User Messaging Platform.
class IConsentInformation {
public:
    virtual ~IConsentInformation() = default;

    // Each result holds an error, or nothing on success.
    virtual engine::Completion<std::optional<FormError>> Update(
        const ConsentRequestParameters& parameters) = 0;
    // `loading` ends only the loading of a form: the result is then "cancelled", and the form does not show
    // up later. A form that is on the screen stays until the player has chosen.
    virtual engine::Completion<std::optional<FormError>> LoadAndShowConsentFormIfRequired(
        engine::CancellationToken loading) = 0;
    virtual engine::Completion<std::optional<FormError>> ShowPrivacyOptionsForm(
        engine::CancellationToken loading) = 0;

    virtual ConsentStatus GetConsentStatus() const = 0;
    virtual PrivacyOptionsRequirementStatus GetPrivacyOptionsRequirementStatus() const = 0;
    virtual void Reset() = 0;
};

}  // namespace sdk
