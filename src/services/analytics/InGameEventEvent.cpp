/*
 * Reports the stages, prizes and end of a timed event as BI records. Each record carries the
 * event's name and number, which tie the records of one run together. The three named ways to end,
 * Completed, CompletedAtPlace and Timeout, meet in the Completed overload that takes a result
 * text, so all ends share the key "event_end" and differ in "result".
 */
#include "services/analytics/InGameEventEvent.h"

namespace analytics {

// The duration is in hours and is sent only here; later records have to be matched to it by name
// and number.
void InGameEventEvent::Started(const std::string& eventName, int durationHours, int eventNumber) const {
    Report(EventData("event_started", AnalyticsType::BI)
               .Add("name", eventName)
               .Add("event_duration", durationHours)
               .Add("event_number", eventNumber));
}

// The place goes out as a number of its own here, whereas at the end of an event it is part of the
// result text.
void InGameEventEvent::StageCompleted(const std::string& eventName, int eventNumber, int goalsCompleted,
                                      int stageNumber, int stagePlace) const {
    Report(EventData("event_stage", AnalyticsType::BI)
               .Add("name", eventName)
               .Add("event_number", eventNumber)
               .Add("goals_completed", goalsCompleted)
               .Add("stage_number", stageNumber)
               .Add("stage_place", stagePlace));
}

void InGameEventEvent::Completed(const std::string& eventName, int eventNumber, int goalsCompleted,
                                 int stageNumber) const {
    // Five arguments can only mean the overload with a result, since this one takes at most four,
    // so the call does not recurse.
    Completed(eventName, eventNumber, goalsCompleted, "completed", stageNumber);
}

void InGameEventEvent::CompletedAtPlace(const std::string& eventName, int eventNumber, int goalsCompleted,
                                        int place, int stageNumber) const {
    // Place 3 gives the result "place_3".
    Completed(eventName, eventNumber, goalsCompleted, "place_" + std::to_string(place), stageNumber);
}

void InGameEventEvent::Timeout(const std::string& eventName, int eventNumber, int goalsCompleted,
                               int stageNumber) const {
    Completed(eventName, eventNumber, goalsCompleted, "timeout", stageNumber);
}

// A caller that leaves out the stage number still sends "stage_number", with the default 0, so a 0
// there can mean that no stage was given.
void InGameEventEvent::Completed(const std::string& eventName, int eventNumber, int goalsCompleted,
                                 const std::string& result, int stageNumber) const {
    Report(EventData("event_end", AnalyticsType::BI)
               .Add("name", eventName)
               .Add("event_number", eventNumber)
               .Add("goals_completed", goalsCompleted)
               .Add("result", result)
               .Add("stage_number", stageNumber));
}

void InGameEventEvent::PrizeReceived(const std::string& eventName, int eventNumber, int prizeNumber) const {
    Report(EventData("event_prize", AnalyticsType::BI)
               .Add("name", eventName)
               .Add("event_number", eventNumber)
               .Add("prize_number", prizeNumber));
}

}  // namespace analytics
