/*
 * Turns the steps of a postcards event into statistics, history entries and analytics reports.
 * Completed only reports how the event went; the win or loss enters the statistics and the history
 * in RewardClaimed, so an event that is never claimed is not recorded there. The storage is used
 * only to clear temporary data.
 */
#include "features/collections/postcards/PostcardsEventListener.h"

#include "engine/base/Numbers.h"
#include "features/collections/postcards/PostcardsEvent.h"
#include "features/collections/postcards/record/PostcardsAnalytics.h"
#include "features/collections/postcards/record/PostcardsEventsHistory.h"
#include "features/collections/postcards/record/PostcardsStatistics.h"
#include "services/analytics/InGameEventEvent.h"

namespace postcards {

using analytics::InGameEventEvent;

PostcardsEventListener::PostcardsEventListener(statistics::IStatisticsManager& allStatistics,
                                               PostcardsStatistics& statistics,
                                               PostcardsEventsHistory& history,
                                               analytics::AnalyticEvents& analytics,
                                               data::IDatabase& database)
    : _allStatistics(allStatistics),
      _statistics(statistics),
      _history(history),
      _analytics(analytics),
      _storage(database.Get<PostcardsStorage>()) {}

void PostcardsEventListener::Prepared(const PostcardsEvent&) {
    // PostcardsCompletionService::Claim clears the same data. Doing it here too keeps leftovers of
    // an event that was never claimed out of the new one.
    _storage.ClearTemporaryData();
    // This count comes from the shared statistics manager, not from `_statistics`. Unlocked is
    // sent on each preparation for as long as it is zero.
    if (_allStatistics.Get<events::IEventStatistics>()->StartedCount() == 0)
        _analytics.GetEvent<PostcardsAnalytics>().Unlocked();
}

void PostcardsEventListener::Started(const PostcardsEvent& event) {
    // The start is counted first, because StartedCount is read for the report below.
    _statistics.Start();
    _analytics.GetEvent<PostcardsAnalytics>().Started();
    _analytics.GetEvent<InGameEventEvent>().Started(event.Name(), event.RoundedHours(),
                                                    _statistics.StartedCount());
}

void PostcardsEventListener::Completed(const PostcardsEvent& event) {
    const int points = engine::ToInt(event.CollectedPoints);
    _analytics.GetEvent<PostcardsAnalytics>().Finished(event.Won(), points);
    const auto& report = _analytics.GetEvent<InGameEventEvent>();
    const int number = _statistics.StartedCount();
    // An event that was not won got here because its time ran out, hence Timeout.
    event.Won() ? report.Completed(event.Name(), number, points)
                : report.Timeout(event.Name(), number, points);
}

void PostcardsEventListener::RewardClaimed(const PostcardsEvent& event) {
    // Counted before the report, which reads CompletedCount. A loss is counted and saved as well,
    // but reports no prize.
    _statistics.Complete(event.Won());
    _history.SaveEvent(event);
    if (!event.Won()) return;
    _analytics.GetEvent<InGameEventEvent>().PrizeReceived(event.Name(), _statistics.CompletedCount(),
                                                          event.PostcardIndex);
}

}  // namespace postcards
