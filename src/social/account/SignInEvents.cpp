/*
 * Turns what happens around signing in and out into analytics records. The events about dialogs
 * start from one shared base record, "dialogs", and add their own key or group to it; the messages
 * go out under "message_panel", and the user properties as a name with its value.
 */
#include "social/account/SignInEvents.h"

#include <stdexcept>

namespace social {

using analytics::AnalyticsType;
using analytics::EventData;
using analytics::UserPropertyData;

namespace {

const char* SourceToName(SignInDialogSettings::OpenedFrom source) {
    using enum SignInDialogSettings::OpenedFrom;
    switch (source) {
        case Auto:
            return "auto";
        case Appbar:
            return "appbar";
        case Settings:
            return "settings";
        case Profile:
            return "profile";
    }
    // Reached only by a value that is none of the four, such as one cast from a number.
    throw std::out_of_range("source");
}

EventData DialogsData() {
    return {"dialogs", AnalyticsType::AppMetric};
}

}  // namespace

void SignInEvent::Open(std::optional<SignInDialogSettings::OpenedFrom> source) const {
    // Without a source, "open" is the value of save_progress. With one, save_progress becomes a
    // group, in which Appbar gives open = appbar.
    if (!source) return ReportWithLevels(DialogsData().Add("save_progress", "open"));
    ReportWithLevels(DialogsData().StartGroup("save_progress").Add("open", SourceToName(*source)).EndGroup());
}

void SignInEvent::Close() const {
    ReportWithLevels(DialogsData().Add("save_progress", "close"));
}

void SignInEvent::SignInWithService(const std::string& name) const {
    Report(DialogsData().StartGroup("save_progress").Add("save_progress", name));
}

void SignInMessagesEvent::Send(const char* message) const {
    Report(EventData("message_panel", AnalyticsType::AppMetric).Add(message, Undefined));
}

void SignOutEvent::Send(const char* answer) const {
    Report(DialogsData().Add("save_you_sure", answer));
}

void SignInUserProperty::Status(bool isSignedIn) const {
    Report(UserPropertyData("save_progress", isSignedIn, false, AnalyticsType::AppMetric));
}

void SignInUserProperty::Id(const std::string& userId) const {
    Report(UserPropertyData("firestore_id", userId, false, AnalyticsType::AppMetric));
}

}  // namespace social
