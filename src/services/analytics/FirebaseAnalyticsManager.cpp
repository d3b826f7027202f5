/*
 * Turns queued records into Firebase calls. The base class keeps the records until IsActive is
 * true and then runs the callbacks here one by one. An event is flattened and filtered by
 * ToParameters, while a user property is sent as text, remembered and then announced. An exception
 * from a callback ends up in the base's loop, which logs it and goes on with the next record.
 */
#include "services/analytics/FirebaseAnalyticsManager.h"

#include "core/logging/ILoggerManager.h"
#include "data/firebase/IFirebaseManager.h"
#include "engine/base/Text.h"
#include "sdk/firebase/FirebaseAnalytics.h"
#include "services/analytics/EventData.h"

namespace analytics {

using namespace engine;

namespace {

// Counted in UTF-16 units, with the limit itself allowed: a text of 100 units is sent, one of 101
// is not.
constexpr int MaxLengthValue = 100;

// Passes numbers as they are and all else as text. Longer texts are left out: Firebase would refuse them.
Json::Object ToParameters(const EventData& event, core::ILogBuilder* log) {
    Json::Object parameters;
    for (const auto& [key, value] : event.Flatten()) {
        // Converted even without a log, so a null value throws here and the whole event is lost,
        // not just this parameter.
        const std::string text = ToText(value);
        // Logged before the length check, so the log also shows texts that are then left out.
        if (log) log->Append("\n").Append(key).Append(": ").Append(text);
        if (value.IsNumber()) {
            parameters.Append(key, value);
        } else if (Utf16Length(text) <= MaxLengthValue) {
            parameters.Append(key, text);
        }
    }
    return parameters;
}

}  // namespace

// Replaces the base's flag, so SetActive has no effect on this destination.
bool FirebaseAnalyticsManager::IsActive() const {
    return _firebaseManager.IsActive();
}

// The text belongs to the map; a caller that needs it after the property is set again should copy
// it.
const std::string* FirebaseAnalyticsManager::TryGetUserProperty(std::string_view key) const {
    const auto found = _userProperties.find(key);
    return found == _userProperties.end() ? nullptr : &found->second;
}

void FirebaseAnalyticsManager::ReportEventCallback(const EventData& event) {
    const std::string name = Replace(event.Key, ".", "_");
    const auto log = Logger.CreateLog();
    if (log) log->WithTag("Firebase").Append("Event ").Append(name);
    const Json::Object parameters = ToParameters(event, log.get());
    // Also the case when each parameter was too long: the event itself still goes out.
    if (parameters.empty()) {
        _firebase.LogEvent(name);
    } else {
        _firebase.LogEvent(name, parameters);
    }
    if (log) log->Log();
}

void FirebaseAnalyticsManager::ReportUserPropertyCallback(const UserPropertyData& property) {
    // A delta is dropped entirely: it is neither sent nor remembered, and PropertyReceived is not
    // raised.
    if (property.IsDelta) return;
    const std::string text = ToText(property.Value);
    _firebase.SetUserProperty(property.Key, text);
    if (const auto log = Logger.CreateLog()) {
        log->WithTag("Firebase").Append("UserProperty ").Append(property.Key);
        log->Append(", value: ").Append(text).Log();
    }
    // Stored before the event is raised, so that a handler that calls TryGetUserProperty finds the
    // new text.
    _userProperties[property.Key] = text;
    PropertyReceived.Raise(property.Key, text);
}

}  // namespace analytics
