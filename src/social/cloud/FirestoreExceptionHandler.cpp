/*
 * Sorts the errors of cloud work, taking aggregates apart first: a Firestore error is logged and
 * reported to analytics, any other is only logged.
 */
#include "social/cloud/FirestoreExceptionHandler.h"

#include "engine/base/ErrorText.h"
#include "sdk/cloud/Firestore.h"
#include "social/cloud/FirestoreEvents.h"

namespace social {

void FirestoreExceptionHandler::Handle(const std::exception& error) const {
    ForEachError(error, [this](const std::exception& single) {
        const auto* cloudError = dynamic_cast<const sdk::FirestoreError*>(&single);
        if (!cloudError) return engine::LogException(single);
        // An error with the code Ok is dropped before both the log and the report.
        if (cloudError->ErrorCode() == sdk::FirestoreErrorCode::Ok) return;
        engine::LogError(engine::DescriptionOf(single));
        _analytics.GetEvent<FirestoreExceptionEvent>().Send(*cloudError);
    });
}

}  // namespace social
