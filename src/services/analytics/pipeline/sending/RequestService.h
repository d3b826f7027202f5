#pragma once

#include "services/analytics/pipeline/document/FinalEventFormHandler.h"
#include "services/analytics/pipeline/sending/RequestEventsSendingOrganizer.h"
#include "services/analytics/pipeline/settings/EventsFilter.h"

namespace bi {

// Turns each event that passes the filter into its line, and hands that over for delivery.
class RequestService {
public:
    RequestService(const Surroundings& around, const FinalEventFormHandler& documents,
                   EventsReceiveAndSendValidator& validator);

    // Begins to deliver what earlier runs have left.
    void Initialize() { _organizer.Initialize(); }
    void SendEvent(const std::string& eventName, engine::Json eventData);
    // Sends a document that was made earlier. It keeps its name, whatever the filter's map says.
    void SendEventCached(const std::string& eventName, const std::string& document);

private:
    void SendInternal(const std::string& document);

    IInternalLogger& _logger;
    EventsFilter _eventsFilter;
    const FinalEventFormHandler& _documents;
    EventsReceiveAndSendValidator& _validator;
    RequestEventsSendingOrganizer _organizer;
};

}  // namespace bi
