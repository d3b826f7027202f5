/*
 * Turns a competition's event into JSON text and back. The event's own state, times, type and
 * place form the outer text, and CompetitionSaver writes and reads the competition nested in it as
 * a string. On loading, the competition is read first, because it decides whether the event is
 * kept and which times it gets. CreateSave makes the same text from single values, without an
 * event.
 */
#include "features/events/competitions/saving/CompetitionEventSerializer.h"

#include "engine/data/json/JsonSerializer.h"
#include "features/events/competitions/CompetitionEvent.h"
#include "features/events/competitions/saving/CompetitionSaver.h"

namespace events {

using core::EventState;

namespace {

struct CompetitionEventSave {
    EventState State = EventState::None;
    engine::DateTime StartTime;
    engine::DateTime EndTime;
    // The type is stored by its name, so the names of the enum belong to the format.
    std::string Type;
    std::string CompetitionData;
    // NoPlace until the competition is completed. CreateSave derives the state from it.
    int CompletionPlace = CompetitionEvent::NoPlace;

    static void Fields(auto& f) {
        f("State", &CompetitionEventSave::State);
        f("StartTime", &CompetitionEventSave::StartTime);
        f("EndTime", &CompetitionEventSave::EndTime);
        f("Type", &CompetitionEventSave::Type);
        f("CompetitionData", &CompetitionEventSave::CompetitionData);
        f("CompletionPlace", &CompetitionEventSave::CompletionPlace);
    }
};

}  // namespace

std::string CompetitionEventSerializer::Serialize(const core::IEvent& anyEvent) {
    // The cast to a reference throws std::bad_cast for an event of any other class.
    const auto& event = dynamic_cast<const CompetitionEvent&>(anyEvent);
    // An event without a competition gets an empty text for it, which TryLoad answers with null.
    return engine::JsonSerializer().Serialize(
        CompetitionEventSave{event.State(), event.StartTime(), event.EndTime(),
                             engine::EnumExtensions<CompetitionType>::ToString(event.Type()),
                             event.Competition() ? CompetitionSaver::Serialize(*event.Competition()) : "",
                             event.CompletionPlace()});
}

std::string CompetitionEventSerializer::CreateSave(CompetitionType type, engine::DateTime start,
                                                   engine::DateTime end, std::string competitionData,
                                                   int completionPlace) {
    // A real place means that the competition is over, so the state follows from it and the two
    // cannot contradict each other.
    const EventState state =
        completionPlace == CompetitionEvent::NoPlace ? EventState::Active : EventState::Completed;
    return engine::JsonSerializer().Serialize(
        CompetitionEventSave{state, start, end, engine::EnumExtensions<CompetitionType>::ToString(type),
                             std::move(competitionData), completionPlace});
}

// The machine logs what is thrown here and drops the event.
std::shared_ptr<core::IEvent> CompetitionEventSerializer::Deserialize(std::string_view text) {
    // An empty text is no error: there is simply no event, and nothing is thrown.
    if (text.empty()) return nullptr;
    auto save = engine::JsonSerializer().Deserialize<CompetitionEventSave>(text);
    // The comparison relies on the order of EventState: Completed and whatever comes after it
    // count as over. A text that cannot be read gives null here and does not throw.
    const auto competition = _saver.TryLoad(save.CompetitionData, save.State >= EventState::Completed);

    // A completed event without its competition could never be claimed, and no other would follow it.
    if (!competition && (save.State == EventState::Active || save.State == EventState::Completed))
        return nullptr;
    // The event's own times shift when the phone changes its time zone. It would then end at another moment
    // than the competition, whose time the player sees.
    if (competition) {
        save.StartTime = competition->StartTime();
        save.EndTime = competition->EndTime();
    }
    // This comes after the times were taken from the competition, so an event whose own times are
    // missing can still be kept. In the states that may lack a competition, the event's own times
    // have to be set.
    if (save.StartTime == engine::DateTime() || save.EndTime == engine::DateTime()) return nullptr;

    const CompetitionType type = engine::EnumExtensions<CompetitionType>::GetEnumType(save.Type);
    // Unlike the returns above, this throws, so that the missing type is logged.
    if (type == CompetitionType::None) throw std::invalid_argument("the competition has no type");
    const auto event = std::make_shared<CompetitionEvent>(type, save.StartTime, save.EndTime);
    // The constructor takes just the type and the times, so the rest of the saved event is put
    // back here.
    event->SetState(save.State);
    event->SetCompetition(competition);
    event->SetCompletionPlace(save.CompletionPlace);
    return event;
}

}  // namespace events
