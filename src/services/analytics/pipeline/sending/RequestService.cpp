/*
 * Sends an event if the configuration lets its name through. SendEvent asks the filter before it
 * builds a document, SendEventCached takes a finished one, and both end in SendInternal. There the
 * organizer gets the text first and the validator second.
 */
#include "services/analytics/pipeline/sending/RequestService.h"

#include "services/analytics/pipeline/document/EventJsonConverter.h"
#include "services/analytics/pipeline/validation/EventsReceiveAndSendValidator.h"

namespace bi {

RequestService::RequestService(const Surroundings& around, const FinalEventFormHandler& documents,
                               EventsReceiveAndSendValidator& validator)
    : _logger(around.logger),
      _eventsFilter(around.config, around.logger),
      _documents(documents),
      _validator(validator),
      _organizer(around, validator) {}

void RequestService::SendEvent(const std::string& eventName, engine::Json eventData) {
    // With a map entry from a to b, event a goes out as b, unless the list names a as well: the
    // list is asked first.
    const std::optional<std::string> corrected = _eventsFilter.IsNeedSendEvent(eventName);
    if (!corrected) return;
    const engine::Json document = _documents.ConvertToFinalEventForm(*corrected, std::move(eventData));
    _logger.Log(LogTag::Event, "Sending event '" + eventName + "'");
    SendInternal(EventJsonConverter::ConvertDataToJSon(document));
}

void RequestService::SendEventCached(const std::string& eventName, const std::string& document) {
    // A text that is no document ends here before the filter is asked, so the log gets no
    // rejection for it.
    if (!EventJsonConverter::IsDocument(document) || !_eventsFilter.IsNeedSendEvent(eventName)) return;
    _logger.Log(LogTag::Event, "Sending event data:\n" + document);
    SendInternal(document);
}

void RequestService::SendInternal(const std::string& document) {
    _organizer.SendEvent(document);
    _validator.RegisterEventReceive(document);
}

}  // namespace bi
