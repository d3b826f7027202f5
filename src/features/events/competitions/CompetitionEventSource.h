#pragma once

#include "core/eventmachine/IEventSource.h"
#include "data/settings/BaseDataRemoteConfig.h"
#include "features/events/CompetitionType.h"
#include "features/events/schedule/EventWindow.h"
#include "features/events/schedule/ITutorialEventSource.h"

namespace core {
class ITimeProvider;
}
namespace data {
class IDatabase;
}

namespace events {

class CompetitionsHistory;
class CompetitionsSettings;
class EventsStorage;
class ICompetitive;

// Proposes the next competition: a player's first event at once, later ones by the weekday of their type.
class CompetitionEventSource final : public core::IEventSource, public ITutorialEventSource {
public:
    CompetitionEventSource(ICompetitive& competitive, CompetitionsHistory& history,
                           data::IConfigProvider<CompetitionsSettings>& settings, data::IDatabase& database,
                           core::ITimeProvider& timeProvider);

    core::EventList GetEvents(const core::IReadOnlyEventsContainer& events) override;
    std::optional<TutorialEventData> GetTutorialEventData() override;

private:
    struct EventData {
        EventWindow Window;
        CompetitionType Type;
    };

    // Gives the very first event of a player, which begins today whatever the schedule says.
    std::optional<EventData> GetNew() const;
    // Gives the next one of the schedule, once it is near enough to be announced.
    std::optional<EventData> TryGetNew() const;
    // Returns the earliest window of this week, from Monday to Sunday, that is not over yet.
    std::optional<EventData> TryGetNextEventData() const;

    ICompetitive& _competitive;
    CompetitionsHistory& _history;
    data::IConfigProvider<CompetitionsSettings>& _settings;
    EventsStorage& _eventsStorage;
    core::ITimeProvider& _timeProvider;
};

}  // namespace events
