#pragma once

#include "core/eventmachine/IEventSource.h"
#include "features/collections/postcards/PostcardsSettings.h"
#include "features/events/schedule/EventWindow.h"
#include "features/events/schedule/ITutorialEventSource.h"

namespace core {
class IFeaturesActivator;
class ITimeProvider;
}  // namespace core
namespace data {
class IDatabase;
}
namespace events {
class EventsStorage;
}

namespace postcards {

class PostcardsEventsHistory;

// Proposes one postcard a week. A player who has had no event yet gets one from today's midnight on.
class PostcardsEventSource final : public core::IEventSource, public events::ITutorialEventSource {
public:
    static constexpr int TeaserHours = 24;  // An event is announced so long before its start.

    PostcardsEventSource(core::ITimeProvider& timeProvider, core::IFeaturesActivator& features,
                         PostcardsEventsHistory& history, data::IConfigProvider<PostcardsSettings>& settings,
                         data::IDatabase& database);

    core::EventList GetEvents(const core::IReadOnlyEventsContainer& events) override;
    std::optional<events::TutorialEventData> GetTutorialEventData() override;
    // The search looks ten weeks ahead at most.
    std::optional<engine::DateTime> GetNextEventStartTime(const PostcardsSettings& settings,
                                                          engine::DateTime now) const;

private:
    std::optional<events::EventWindow> TryGetNew(const PostcardsSettings& settings,
                                                 engine::DateTime now) const;
    bool IsStillToPlay(const events::EventWindow& window, engine::DateTime now) const;

    core::ITimeProvider& _timeProvider;
    core::IFeaturesActivator& _features;
    PostcardsEventsHistory& _history;
    data::IConfigProvider<PostcardsSettings>& _settings;
    events::EventsStorage& _eventsStorage;
};

}  // namespace postcards
