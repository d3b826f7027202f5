/*
 * Keeps the consent status and changes it by prepared answers and by the player's choice in a
 * panel. Update sets the status and has to come before LoadAndShowConsentFormIfRequired, which
 * shows a form only when the status is Required. A choice is remembered through the simulation,
 * where a later Update finds it.
 */
#include "sdk/consent/SimulatedConsent.h"

#include "engine/async/Combine.h"
#include "engine/base/EnumExtensions.h"

namespace sdk {

using namespace engine;

namespace {

constexpr const char* Memory = "consent";

std::optional<FormError> ErrorOf(const Answer& answer) {
    if (answer.Error() == 0) return std::nullopt;
    return FormError{answer.Error(), answer.Message()};
}

}  // namespace

Completion<std::optional<FormError>> SimulatedConsent::Update(const ConsentRequestParameters& parameters) {
    return Share(*this, UpdateAsync(parameters));
}
Completion<std::optional<FormError>> SimulatedConsent::LoadAndShowConsentFormIfRequired(
    CancellationToken loading) {
    // Whether a form is needed is settled when the call is made, not when the loading ends.
    return Share(*this, ShowForm("consent.showFormIfRequired", _status == ConsentStatus::Required, loading));
}
Completion<std::optional<FormError>> SimulatedConsent::ShowPrivacyOptionsForm(CancellationToken loading) {
    return Share(*this, ShowForm("consent.showPrivacyOptions", true, loading));
}

Task<std::optional<FormError>> SimulatedConsent::UpdateAsync(ConsentRequestParameters parameters) {
    const Answer answer = co_await _simulation.Ask(
        "consent.update", Json::Object{{"underAge", parameters.TagForUnderAgeOfConsent}});
    if (const auto error = ErrorOf(answer)) co_return error;
    _status = EnumExtensions<ConsentStatus>::GetEnumType(answer.Value<std::string>("NotRequired"));
    const bool wasObtained = _simulation.Recall(Memory) == Json("Obtained");
    // Only Required is lifted by an earlier choice. An answer of "NotRequired" stands even if
    // "Obtained" is remembered.
    if (_status == ConsentStatus::Required && wasObtained) _status = ConsentStatus::Obtained;
    co_return std::nullopt;
}

Task<std::optional<FormError>> SimulatedConsent::ShowForm(std::string call, bool isNeeded,
                                                          CancellationToken loading) {
    // The token is given to this wait alone. The wait for the panel below has none, so a form on
    // the screen cannot be cancelled by it.
    const Answer answer =
        co_await Share(*this, _simulation.Ask(std::move(call))).Wait({.token = std::move(loading)});
    if (const auto error = ErrorOf(answer)) co_return error;
    // This comes after the error check, so a failed loading is reported even when no form was
    // needed.
    if (!isNeeded) co_return std::nullopt;
    // Both choices are an answer, which is all that the form has to obtain.
    const int choice =
        co_await _panels.Choose("Allow personal advertising?", {"Consent", "Do not consent"}).Wait();
    // Handlers run before the status changes, so one that asks for it here still gets the old
    // status.
    Chosen.Raise(choice == 0);
    _status = ConsentStatus::Obtained;
    _simulation.Remember(Memory, "Obtained");
    co_return std::nullopt;
}

PrivacyOptionsRequirementStatus SimulatedConsent::GetPrivacyOptionsRequirementStatus() const {
    if (_status == ConsentStatus::Unknown) return PrivacyOptionsRequirementStatus::Unknown;
    // Obtained counts as Required too, so that the choice can still be changed after it was made.
    return _status == ConsentStatus::NotRequired ? PrivacyOptionsRequirementStatus::NotRequired
                                                 : PrivacyOptionsRequirementStatus::Required;
}

void SimulatedConsent::Reset() {
    _simulation.Record("consent.reset");
    // The null overwrites "Obtained", so the next Update can answer Required again.
    _simulation.Remember(Memory, nullptr);
    _status = ConsentStatus::Unknown;
}

}  // namespace sdk
