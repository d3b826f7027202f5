/*
 * Assembles the final document from two lists of properties and the event. Each list is asked anew
 * for every document, in its own order, so the values are those of the moment of building. A
 * property that fails costs only its own entry.
 */
#include "services/analytics/pipeline/document/FinalEventFormHandler.h"

#include "services/analytics/pipeline/IInternalLogger.h"

namespace bi {

using namespace engine;

namespace {

// An event whose fields have never changed has the version 0, which is not sent.
int VersionOf(const std::string& eventName) {
    // For example, "currency_income" gets "event_version": 1, while "ad_loaded" has no such field.
    return eventName == "currency_income" || eventName == "currency_outcome" ? 1 : 0;
}

Json::Object GetEventContainer(const std::string& eventName, Json eventData) {
    Json::Object section{{"event_name", eventName}};
    // The event's own data sits one level deeper, as "event_data" within the section "event_data".
    // Null data leaves the inner key out.
    if (!eventData.IsNull()) section.Append("event_data", std::move(eventData));
    if (const int version = VersionOf(eventName); version > 0) section.Append("event_version", version);
    return section;
}

}  // namespace

FinalEventFormHandler::FinalEventFormHandler(const Properties& systemProperties,
                                             std::vector<IProperty*> userProperties, IInternalLogger& logger)
    : _state(std::move(userProperties)), _logger(logger) {
    // Only pointers are copied, so the system properties must outlive this object.
    for (const auto& property : systemProperties) _system.push_back(property.get());
}

Json FinalEventFormHandler::ConvertToFinalEventForm(const std::string& eventName, Json eventData) const {
    Json::Object document;
    document.Append("main_data", Aggregate(_system));
    document.Append("state", Aggregate(_state));
    document.Append("event_data", GetEventContainer(eventName, std::move(eventData)));
    return document;
}

Json::Object FinalEventFormHandler::Aggregate(const std::vector<IProperty*>& properties) const {
    Json::Object section;
    for (IProperty* property : properties) {
        try {
            property->Fill(section);
        } catch (const std::exception& error) {
            // The exception ends here, so the remaining properties still fill the section.
            _logger.LogException(error);
        }
    }
    return section;
}

}  // namespace bi
