/*
 * Counts by event id how often events were received for sending and how often they were sent, and
 * builds a text report from the two tallies. Each registration parses the JSON, takes out the ids
 * and adds them to one map, which writes itself to the data container at once. The report compares
 * the maps: an id received once and not yet sent is waiting, and an id counted more than once in
 * either map is a duplicate. The waiting ids are kept in memory, so that the next report can tell
 * how many were sent since.
 */
#include "services/analytics/pipeline/validation/EventsReceiveAndSendValidator.h"

#include <fmt/format.h>

#include "engine/data/json/JsonWriter.h"
#include "services/analytics/pipeline/IInternalLogger.h"
#include "services/analytics/pipeline/store/IDataContainer.h"

namespace bi {

using namespace engine;

namespace {

// A document that was damaged on the disk may have no event id.
std::vector<std::string> EventIdsOf(const Json::Array& documents) {
    std::vector<std::string> ids;
    for (const Json& document : documents) {
        const Json* mainData = document.Find("main_data");
        const Json* id = mainData && mainData->IsObject() ? mainData->Find("event_id") : nullptr;
        if (id && id->IsText()) ids.push_back(id->As<std::string>());
    }
    return ids;
}

}  // namespace

EventsIdMap::EventsIdMap(const char* key, IDataContainer& data, IInternalLogger& logger)
    : _key(key), _data(data) {
    try {
        Load();
    } catch (const JsonError& error) {
        logger.LogException(error);
        // Load adds members while it reads, so a failure halfway leaves some behind. All three are
        // emptied together because Add and WriteMember rely on them to agree.
        _ids.clear();
        _counts.clear();
        _members.clear();
    }
    // Counting nothing still writes the entry, so a missing or unreadable one is replaced by a
    // valid map, "{}" when no id is known.
    Count({});
}

// The text is read token by token, since a tree is too slow for thousands of members.
void EventsIdMap::Load() {
    JsonReader reader(_data.GetString(_key, "{}"));
    if (!reader.Read() || reader.TokenType() != JsonToken::StartObject)
        throw JsonError("no map of event ids");
    while (reader.Read() && reader.TokenType() == JsonToken::PropertyName) {
        const std::string id(reader.Text());
        if (!reader.Read()) break;
        Add(id, Json::Read(reader).As<int>());
    }
    // The loop also ends when the text runs out, so the map is whole only if the last token is the
    // closing brace.
    if (reader.TokenType() != JsonToken::EndObject) throw JsonError("the map of event ids is cut off");
}

std::int64_t EventsIdMap::CountOf(const std::string& id) const {
    return _counts.contains(id) ? _counts.at(id) : 0;
}

void EventsIdMap::Count(const std::vector<std::string>& ids) {
    for (const std::string& id : ids) Add(id, 1);
    _data.SetString(_key, "{" + _members + "}");
}

// A new id is appended to the text, so that "a":1 becomes "a":1,"b":1 and the rest stays
// untouched. A known id changes a number somewhere inside the text, so the whole text is written
// again from _ids, which keeps the order.
void EventsIdMap::Add(const std::string& id, std::int64_t count) {
    const bool isNew = !_counts.contains(id);
    // The count has to be set before WriteMember runs, since that looks it up with at().
    _counts[id] += count;
    if (isNew) return WriteMember(_ids.emplace_back(id));
    _members.clear();
    for (const std::string& known : _ids) WriteMember(known);
}

void EventsIdMap::WriteMember(const std::string& id) {
    if (!_members.empty()) _members += ',';
    AppendQuoted(_members, id);
    _members += ':' + std::to_string(_counts.at(id));
}

bool EventsReceiveAndSendValidator::Enabled() const {
    return _data.GetBool(BiSavedKeys::TestValidatorEnabled);
}

// Built from the stored entry on first use and kept afterwards. The callers check Enabled() first,
// so a validator that stays off does not load it.
EventsIdMap& EventsReceiveAndSendValidator::ReceivedEventsIdMap() {
    return _received ? *_received
                     : _received.emplace(BiSavedKeys::TestValidatorReceivedEventsIdMap, _data, _logger);
}

EventsIdMap& EventsReceiveAndSendValidator::SentEventsIdMap() {
    return _sent ? *_sent : _sent.emplace(BiSavedKeys::TestValidatorSentEventsIdMap, _data, _logger);
}

void EventsReceiveAndSendValidator::RegisterEventReceive(const std::string& eventJson) {
    if (Enabled()) ReceivedEventsIdMap().Count(EventIdsOf({Json::Parse(eventJson)}));
}

void EventsReceiveAndSendValidator::RegisterSuccessfulEventSending(const std::string& eventJson) {
    if (Enabled()) SentEventsIdMap().Count(EventIdsOf({Json::Parse(eventJson)}));
}

void EventsReceiveAndSendValidator::RegisterSuccessfulEventsSending(const std::string& eventsJsonBatch) {
    // A batch is a JSON array whose items are the documents; the two methods above wrap their
    // single document in an array to share EventIdsOf.
    if (Enabled()) SentEventsIdMap().Count(EventIdsOf(Json::Parse(eventsJsonBatch).Items()));
}

std::string EventsReceiveAndSendValidator::GetCurrentValidationInfo() {
    if (!Enabled()) return "Cannot get events validation info: BI events validator is disabled.";
    std::string report = ReportSentSinceLastCheck();
    report += ReportReceived();
    report += ReportSentTwice();
    if (report.empty()) {
        return "Events validation info: Currently, all events accepted into BI have been sent to the server.";
    }
    return fmt::format("Events validation info:\n\n{0}", report);
}

std::string EventsReceiveAndSendValidator::ReportSentSinceLastCheck() {
    // Erasing the sent ids lets each of them count in one report only. If a, b and c were waiting
    // and a and c have been sent, the report says 2 and b goes on waiting.
    const std::size_t sent =
        std::erase_if(_waiting, [this](const std::string& id) { return SentEventsIdMap().CountOf(id) > 0; });
    if (sent == 0) return {};
    return fmt::format(
        "After the last check, {} events were successfully sent from the events waiting to be sent.\n\n",
        sent);
}

std::string EventsReceiveAndSendValidator::ReportReceived() {
    std::string lines;
    int number = 0;
    for (const std::string& id : ReceivedEventsIdMap().Ids()) {
        const std::int64_t count = ReceivedEventsIdMap().CountOf(id);
        if (count > 1) {
            lines += fmt::format("!! Received {} duplicates for sending: {}\n", count, id);
        } else if (count == 1 && SentEventsIdMap().CountOf(id) == 0) {
            lines += fmt::format("{0}. Waits for sending: {1}\n", ++number, id);
            // The set ignores an id that is still there from an earlier report.
            _waiting.insert(id);
        }
    }
    return lines;
}

std::string EventsReceiveAndSendValidator::ReportSentTwice() {
    std::string lines;
    for (const std::string& id : SentEventsIdMap().Ids()) {
        const std::int64_t count = SentEventsIdMap().CountOf(id);
        if (count > 1) lines += fmt::format("!! Has sent to server {} duplicates: {}\n", count, id);
    }
    return lines;
}

}  // namespace bi
