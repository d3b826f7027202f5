/*
 * Rebuilds the postcard counters and flags around a sync of the event machine. Temporary data is
 * cleared before the sync; afterwards the counts are worked out from the history and the current
 * event, handed to PostcardsStatistics, and then used to set flags in two storages.
 */
#include "features/collections/postcards/record/PostcardsSyncListener.h"

#include <algorithm>

#include "features/collections/postcards/PostcardsEvent.h"
#include "features/collections/postcards/record/PostcardsEventsHistory.h"
#include "features/collections/postcards/record/PostcardsStatistics.h"
#include "features/events/EventsStorage.h"

namespace postcards {

PostcardsSyncListener::PostcardsSyncListener(core::IReadOnlyEventsContainer& events,
                                             PostcardsStatistics& statistics, PostcardsEventsHistory& history,
                                             data::IDatabase& database)
    : _events(events),
      _statistics(statistics),
      _history(history),
      _storage(database.Get<PostcardsStorage>()),
      _eventsStorage(database.Get<events::EventsStorage>()) {}

void PostcardsSyncListener::OnWillSyncEventMachine() {
    _storage.ClearTemporaryData();
}

void PostcardsSyncListener::OnEventMachineSynced() {
    const std::vector<PostcardsEventSave> saves = _history.GetSaves();
    const auto event = _events.TryGetEvent<PostcardsEvent>();
    // An event that is there but has not begun does not count as started.
    const bool isRunning = event && event->HasBegun();
    const int claimed = static_cast<int>(saves.size());
    // Three saves and a running event give 4 started and 3 completed; without the running event
    // both are 3.
    const int started = claimed + (isRunning ? 1 : 0);
    _statistics.SetStats(started, claimed,
                         static_cast<int>(std::ranges::count_if(saves, &PostcardsEventSave::Result)));
    // The counters have been overwritten with zeros by now, but the flags stay as they were.
    if (started == 0) return;

    _storage.Unlocked.SetValue(true);
    _storage.IsHowToPlayShown.SetValue(true);
    _storage.PostcardIndex.SetValue(started);
    // False when only the history is left, so that PostcardsButton can still announce the next
    // event.
    _storage.IsEventStartedShown.SetValue(isRunning);
    _storage.IsWidgetShown.SetValue(isRunning);

    // A player who has had a postcard is past his first event. Of these two ends the earlier one counts.
    _eventsStorage.Unlocked.SetValue(true);
    _eventsStorage.IsTutorialShown.SetValue(true);
    if (event) _eventsStorage.TrySetTutorialEventEndTime(event->EndTime());
    if (!saves.empty()) _eventsStorage.TrySetTutorialEventEndTime(saves.front().EndDay());
}

}  // namespace postcards
