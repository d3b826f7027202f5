/*
 * Builds the events about launch and session. First launch and new session go to the request
 * service at once, but an end takes two calls: GetEndSessionEvent only returns a text for the
 * caller to keep, and SendEndSession later hands that text over.
 */
#include "services/analytics/pipeline/sessions/BiInternalEvents.h"

#include "services/analytics/pipeline/document/EventJsonConverter.h"
#include "services/analytics/pipeline/sending/RequestService.h"

namespace bi {

using engine::Json;

namespace {

constexpr const char* FirstLaunchEvent = "first_launch";
constexpr const char* NewSessionEvent = "new_session";
constexpr const char* EndSessionEvent = "end_session";

}  // namespace

void BiInternalEvents::SendFirstLaunch() {
    _requestService.SendEvent(FirstLaunchEvent, {});
}

void BiInternalEvents::SendNewSession(bool fromBackground) {
    _requestService.SendEvent(NewSessionEvent,
                              Json::Object{{"state", fromBackground ? "background" : "default"}});
}

// The filter is not asked here but in SendEndSession. The seconds go in as text, so 90 becomes
// "90".
std::string BiInternalEvents::GetEndSessionEvent(std::int64_t seconds) const {
    return EventJsonConverter::ConvertDataToJSon(_documents.ConvertToFinalEventForm(
        EndSessionEvent, Json::Object{{"session_duration", std::to_string(seconds)}}));
}

void BiInternalEvents::SendEndSession(const std::string& document) {
    _requestService.SendEventCached(EndSessionEvent, document);
}

}  // namespace bi
