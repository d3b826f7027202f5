/*
 * Turns profile changes and refused names into analytics reports. A change is sent with its new
 * value under the key of its event, while a refusal is told by a key chosen from the result.
 */
#include "social/profile/ProfileEvents.h"

namespace social {

namespace {

const char* KeyOfRefusal(NameValidationResult result) {
    switch (result) {
        case NameValidationResult::TooShort:
            return "min_length";
        case NameValidationResult::ForbiddenWords:
            return "incorrect_name";
        case NameValidationResult::ForbiddenSymbols:
            return "incorrect_symbol";
        // `Valid`, `Invalid` and `TooLong` have no key, and `Send` then reports nothing.
        default:
            return nullptr;
    }
}

}  // namespace

void ProfileChangeEvent::Send(const std::string& value) const {
    Report(analytics::EventData("dialogs", analytics::AnalyticsType::AppMetric)
               .StartGroup("profile")
               .Add(_key, value));
}

void NameValidationEvent::Send(NameValidationResult result) const {
    if (const char* key = KeyOfRefusal(result)) {
        Report(
            analytics::EventData("message_panel", analytics::AnalyticsType::AppMetric).Add(key, Undefined));
    }
}

}  // namespace social
