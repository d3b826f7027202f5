#pragma once

#include "services/analytics/pipeline/document/IProperty.h"

namespace bi {

class IInternalLogger;

// Builds the document of an event. It has three sections: "main_data" with the facts about device and
// install, "state" with those of the game, and "event_data" with the event itself.
class FinalEventFormHandler {
public:
    FinalEventFormHandler(const Properties& systemProperties, std::vector<IProperty*> userProperties,
                          IInternalLogger& logger);

    engine::Json ConvertToFinalEventForm(const std::string& eventName, engine::Json eventData) const;

private:
    engine::Json::Object Aggregate(const std::vector<IProperty*>& properties) const;

    std::vector<IProperty*> _system;
    std::vector<IProperty*> _state;
    IInternalLogger& _logger;
};

}  // namespace bi
