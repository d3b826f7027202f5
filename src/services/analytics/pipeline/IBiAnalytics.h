#pragma once

#include <exception>
#include <functional>
#include <string>
#include <vector>

#include "engine/data/json/Json.h"
#include "services/analytics/pipeline/IInternalLogger.h"

// Our own analytics: each event becomes a JSON document that goes to our collector, and waits on the disk for
// as long as that cannot be reached.
namespace bi {

class BiEvents;
class IProperty;

// The entry point of the pipeline. Features report through their `AnalyticEvent`s instead. The setters work
// before `Init`, too.
class IBiAnalytics {
public:
    virtual ~IBiAnalytics() = default;

    // Returns null before `Init`.
    virtual BiEvents* Events() = 0;
    // Only the first call counts. The properties are the game's state, which every document carries.
    virtual IBiAnalytics& Init(std::vector<IProperty*> userProperties, const std::string& appsflyerId) = 0;
    // A JSON text with members of `BiConfig`. An empty or unusable one changes nothing.
    virtual IBiAnalytics& SetConfig(const std::string& json) = 0;
    virtual IBiAnalytics& SetAppmetricaId(const std::string& id) = 0;
    virtual IBiAnalytics& SetIsTest(bool isTest) = 0;
    // An empty name keeps the group that was set before.
    virtual IBiAnalytics& SetAbTestGroup(const std::string& group) = 0;
    virtual IBiAnalytics& SetLogFunc(LogFunc log) = 0;
    virtual IBiAnalytics& SetExceptionFunc(ExceptionFunc log) = 0;
    // The data is an object, or null for none. Any thread may call. Before `Init` the event is dropped.
    virtual void SendEvent(std::string eventName, engine::Json eventData = {}) = 0;
    // Switches the counting of events for testers, and gives the function that writes their report.
    virtual std::function<std::string()> ActivateEventValidationFunc(bool isActive) = 0;
    // Runs the action at the end of `Init`, or at once when that is past.
    virtual void ListenInitializeOrFire(std::function<void()> action) = 0;
};

}  // namespace bi
