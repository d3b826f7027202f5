/*
 * Puts the filter in place on construction and then settles whether the player counts as having
 * had a first event. The outcome is the stored `TutorialEventStarted` flag, which the filter and
 * the event sources read later.
 */
#include "features/events/schedule/EventsInitializer.h"

#include "core/eventmachine/EventsAggregator.h"
#include "core/session/ISessionInfo.h"
#include "data/statistics/IStatisticsManager.h"
#include "features/events/EventsStorage.h"
#include "features/events/IEventStatistics.h"
#include "features/events/schedule/TutorialEventFilter.h"

namespace events {

EventsInitializer::EventsInitializer(core::EventsAggregator& aggregator, TutorialEventFilter& filter,
                                     core::ISessionInfo& session, statistics::IStatisticsManager& statistics,
                                     data::IDatabase& database) {
    aggregator.AddFilter(filter);

    auto& storage = database.Get<EventsStorage>();
    if (!session.IsUpdateFromBefore("1.16.0", 3) || storage.TutorialEventStarted.HasValue()) return;
    // Either sign is enough: a stored end time or one started event. With neither, nothing is
    // stored and the filter can still choose a first event.
    if (storage.TutorialEventEndTime.HasValue() || statistics.Get<IEventStatistics>()->StartedCount() >= 1) {
        storage.TutorialEventStarted.SetValue(true);
    }
}

}  // namespace events
