#pragma once

#include <optional>
#include <set>
#include <string>
#include <vector>

#include "engine/base/StringMap.h"
#include "engine/data/json/Json.h"

namespace bi {

class IDataContainer;
class IInternalLogger;

// How often each event id was met, in the order in which they were first met. It is stored as a JSON object;
// one that cannot be read is logged and begun anew.
class EventsIdMap {
public:
    EventsIdMap(const char* key, IDataContainer& data, IInternalLogger& logger);

    const std::vector<std::string>& Ids() const { return _ids; }
    std::int64_t CountOf(const std::string& id) const;
    void Count(const std::vector<std::string>& ids);

private:
    void Load();
    void Add(const std::string& id, std::int64_t count);
    void WriteMember(const std::string& id);

    const char* _key;
    IDataContainer& _data;
    std::vector<std::string> _ids;
    engine::StringMap<std::int64_t> _counts;
    std::string _members;  // as JSON; a new id is only appended
};

// Lets a tester prove that every event has reached the collector exactly once. While it is switched off it
// reads and counts nothing. Only the main thread calls it.
class EventsReceiveAndSendValidator {
public:
    EventsReceiveAndSendValidator(IDataContainer& data, IInternalLogger& logger)
        : _data(data), _logger(logger) {}

    bool Enabled() const;

    void RegisterEventReceive(const std::string& eventJson);
    void RegisterSuccessfulEventSending(const std::string& eventJson);
    void RegisterSuccessfulEventsSending(const std::string& eventsJsonBatch);

    // Lists what still waits and what came twice, and tells how much of the last list has been sent since.
    std::string GetCurrentValidationInfo();

private:
    EventsIdMap& ReceivedEventsIdMap();
    EventsIdMap& SentEventsIdMap();
    std::string ReportSentSinceLastCheck();
    std::string ReportReceived();
    std::string ReportSentTwice();

    IDataContainer& _data;
    IInternalLogger& _logger;
    std::optional<EventsIdMap> _received;
    std::optional<EventsIdMap> _sent;
    std::set<std::string> _waiting;  // at the last report
};

}  // namespace bi
