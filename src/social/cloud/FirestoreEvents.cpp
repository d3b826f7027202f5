/*
 * Turns the outcomes of cloud syncs and the errors of Firestore into analytics events, and holds
 * ForEachError, which takes aggregates of errors apart for them.
 */
#include "social/cloud/FirestoreEvents.h"

#include "engine/async/AggregateError.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/ErrorText.h"
#include "sdk/cloud/Firestore.h"

namespace social {

using analytics::AnalyticsType;
using analytics::EventData;

void FirestoreSyncEvent::Fail(const std::exception& error) const {
    // An aggregate of three errors sends three "fail" events, each with the description of one
    // error.
    ForEachError(error,
                 [this](const std::exception& single) { Send("fail", engine::DescriptionOf(single)); });
}

void FirestoreSyncEvent::Send(const char* outcome, const std::string& text) const {
    Report(EventData("technical", AnalyticsType::AppMetric).StartGroup("firestore_sync").Add(outcome, text));
}

void FirestoreExceptionEvent::Send(const sdk::FirestoreError& error) const {
    // The name of the error code is the key and the message its value, so the reports are told
    // apart by code.
    Report(
        EventData("technical", AnalyticsType::AppMetric)
            .StartGroup("firestore_exception")
            .Add(engine::EnumExtensions<sdk::FirestoreErrorCode>::ToString(error.ErrorCode()), error.what()));
}

void ForEachError(const std::exception& error, const std::function<void(const std::exception&)>& visit) {
    const auto* aggregate = dynamic_cast<const engine::AggregateError*>(&error);
    if (!aggregate) return visit(error);
    for (const std::exception_ptr& inner : aggregate->Flatten()) {
        try {
            // An exception_ptr gives no direct access to its error, so each one is rethrown and
            // caught here to be visited.
            std::rethrow_exception(inner);
        } catch (const std::exception& single) {
            visit(single);
        }
    }
}

}  // namespace social
