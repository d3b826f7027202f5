#pragma once

#include "core/eventmachine/IEventSource.h"
#include "engine/container/Container.h"
#include "features/events/schedule/ITutorialEventSource.h"

namespace data {
class IDatabase;
}

namespace events {

class EventsStorage;

// Lets a new player meet one event alone. Of all that could be the first it chooses the one whose regular
// start is the earliest, and it refuses the others that would start before that one ends.
class TutorialEventFilter final : public core::IEventFilter {
public:
    TutorialEventFilter(const engine::All<ITutorialEventSource>& sources, data::IDatabase& database);

    void Filter(const core::IReadOnlyEventsContainer& eventsContainer, core::EventList& events) override;

private:
    void FilterTutorialOverlappingEvents(core::EventList& events) const;
    void ChooseTutorialEvent(core::EventList& events);
    std::optional<TutorialEventData> EarliestOffer() const;

    engine::All<ITutorialEventSource> _sources;
    EventsStorage& _storage;
};

}  // namespace events
