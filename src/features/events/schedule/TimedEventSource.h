#pragma once

#include "core/eventmachine/IEventSource.h"
#include "features/events/schedule/EventWindow.h"
#include "features/events/schedule/ITutorialEventSource.h"

namespace core {
class ITimeProvider;
}
namespace data {
class IDatabase;
}

namespace events {

class EventsStorage;

// Proposes an event by a weekly schedule, a day before it starts. A player's first event does not wait for
// its day of the week but runs from today's midnight.
class TimedEventSource : public core::IEventSource, public ITutorialEventSource {
public:
    struct EventConfig {
        std::vector<engine::DayOfWeek> StartingDays;
        int DurationHours = 0;
    };

    core::EventList GetEvents(const core::IReadOnlyEventsContainer& events) override;
    std::optional<TutorialEventData> GetTutorialEventData() override;

    // Returns the earliest window of this week, from Monday to Sunday, that is not over yet.
    std::optional<EventWindow> TryGetNextEventData();
    std::optional<EventWindow> TryGetNextEventData(const std::vector<engine::DayOfWeek>& startingDays,
                                                   int durationHours) const;

protected:
    TimedEventSource(core::ITimeProvider& timeProvider, data::IDatabase& database);

    virtual bool IsEventNeeded(const core::IReadOnlyEventsContainer& events) const = 0;
    // Returns true if the feature is open and its settings allow it.
    virtual bool IsEventEnabled() const = 0;
    virtual bool IsTutorialEvent() const = 0;
    virtual bool IsValidEventTime(engine::DateTime /*start*/, engine::DateTime /*end*/) const { return true; }
    virtual EventConfig GetEventConfig() const = 0;
    virtual int GetTeaserHours() const { return 24; }
    virtual core::EventClass GetEventType() const = 0;
    // May return null.
    virtual std::shared_ptr<core::IEvent> CreateEvent(engine::DateTime start, engine::DateTime end) const = 0;

private:
    std::optional<EventWindow> WindowToPropose();

    core::ITimeProvider& _timeProvider;
    EventsStorage& _eventsStorage;
};

}  // namespace events
