/*
 * Moves a competition saved under its own keys, or inside a cloud snapshot, into the stored state
 * of the event machine. Both ways go through Migrate, which reads the head of the JSON, wraps the
 * whole text in an event entry and lets that entry replace a stored competition. The constructor
 * does all its work at once: it clears the old keys, migrates, and then uses the returned end to
 * fill in when the first event ended.
 */
#include "features/events/competitions/saving/LegacyCompetitions.h"

#include <algorithm>

#include "core/eventmachine/EventMachineStorage.h"
#include "data/snapshot/Snapshot.h"
#include "engine/base/Log.h"
#include "engine/data/json/JsonNode.h"
#include "features/events/EventsStorage.h"
#include "features/events/competitions/CompetitionEvent.h"
#include "features/events/competitions/record/CompetitionsHistory.h"
#include "features/events/competitions/saving/CompetitionEventSerializer.h"
#include "features/events/competitions/saving/CompetitionSaver.h"

namespace events {

using core::IEventMachineStorage;

namespace {

// The entry takes the place of a competition that is stored already.
void SetCompetitionToEventMachine(core::SerializedEvent entry, IEventMachineStorage& storage) {
    // Load and Save handle the whole state, so the other events are written back untouched. The
    // match is by any competition type, so a migrated paper race also replaces a stored
    // competition of another type instead of standing beside it.
    core::EventMachineState state = storage.Load();
    const auto found = std::ranges::find_if(state.Events, [](const core::SerializedEvent& stored) {
        return std::ranges::any_of(
            CompetitionTypes, [&](CompetitionType type) { return ToAnalyticsName(type) == stored.Name; });
    });
    (found == state.Events.end() ? state.Events.emplace_back() : *found) = std::move(entry);
    storage.Save(state);
}

}  // namespace

LegacyCompetitionToEventMachineMigrator::LegacyCompetitionToEventMachineMigrator(
    data::IStorage& storage, IEventMachineStorage& machineStorage, CompetitionsHistory& history,
    data::IDatabase& database) {
    constexpr const char* CompetitionKey = "competition_current_db";
    constexpr const char* PlaceKey = "competition_last_place_db";
    const auto text = storage.GetData<std::string>(CompetitionKey);
    const int place = storage.GetData<int>(PlaceKey, CompetitionEvent::NoPlace);
    // Both values must be read before their keys go. Once the keys are gone, a later start has no
    // old competition to put over the current entry.
    storage.DeleteKey(CompetitionKey);
    storage.DeleteKey(PlaceKey);
    const std::optional<engine::DateTime> end = Migrate(machineStorage, text, place);

    // A player who has played a competition is past his first event.
    auto& firstEventEnd = database.Get<EventsStorage>().TutorialEventEndTime;
    // An end that was set earlier is kept. Otherwise the first competition in the history wins,
    // and the migrated one serves only when the history has none.
    if (firstEventEnd.HasValue()) return;
    if (const auto first = history.First()) {
        firstEventEnd.SetValue(first->EndDate());
    } else if (end) {
        firstEventEnd.SetValue(*end);
    }
}

std::optional<engine::DateTime> LegacyCompetitionToEventMachineMigrator::Migrate(
    IEventMachineStorage& machineStorage, const std::string& competitionData, int completionPlace) try {
    if (competitionData.empty()) return std::nullopt;
    const auto head = CompetitionSaver::LoadData(engine::JsonNode::Parse(competitionData));
    // LoadData compares the two times only with each other, so a default start with a later end
    // gets through it. That case and a missing type are refused here, before the stored state is
    // touched.
    if (!head || head->Start == engine::DateTime() || head->Type == CompetitionType::None)
        return std::nullopt;
    SetCompetitionToEventMachine({ToAnalyticsName(head->Type),
                                  CompetitionEventSerializer::CreateSave(head->Type, head->Start, head->End,
                                                                         competitionData, completionPlace)},
                                 machineStorage);
    return head->End;
} catch (const std::exception& error) {
    engine::LogException(error, "the competition of an older version is dropped");
    return std::nullopt;
}

// The snapshot supplies only the text, so the entry gets no finishing place. The returned end is
// ignored, which leaves the end of the first event as it is.
void CompetitionSnapshotProvider::Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions*) {
    if (const auto* text = snapshot.TryRead<std::string>("Race")) {
        LegacyCompetitionToEventMachineMigrator::Migrate(_machineStorage, *text, CompetitionEvent::NoPlace);
    }
}

}  // namespace events
