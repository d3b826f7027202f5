/*
 * Advances the stored counters of started, completed and won events and passes the started and won
 * counts on to analytics as user properties. Start and Complete move them one step at a time,
 * while SetStats overwrites all three with absolute values.
 */
#include "features/collections/postcards/record/PostcardsStatistics.h"

#include "data/storage/CountUp.h"
#include "features/collections/postcards/record/PostcardsAnalytics.h"

namespace postcards {

void PostcardsStatistics::Start() {
    _analytics.GetEvent<PostcardsUserProperty>().Started(CountUp(_storage.StartedCount));
}

void PostcardsStatistics::Complete(bool win) {
    CountUp(_storage.CompletedCount);
    // A loss ends here: it is counted as completed, but raises no OnCompleted and reports nothing.
    if (!win) return;
    const int wins = CountUp(_storage.WinsCount);
    OnCompleted.RaiseAll();
    _analytics.GetEvent<PostcardsUserProperty>().Wins(wins);
}

void PostcardsStatistics::SetStats(int started, int completed, int wins) {
    _storage.StartedCount.SetValue(started);
    _storage.CompletedCount.SetValue(completed);
    _storage.WinsCount.SetValue(wins);
    const auto& properties = _analytics.GetEvent<PostcardsUserProperty>();
    properties.Started(started);
    properties.Wins(wins);
}

}  // namespace postcards
