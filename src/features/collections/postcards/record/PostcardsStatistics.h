/*
 * Serves the three counters kept in the database's PostcardsStorage through two statistics
 * interfaces. The getters read the same storage that the write methods change, and no copy is kept
 * here, so there is nothing to bring up to date after a sync.
 */
#pragma once

#include "data/statistics/IStatisticsManager.h"
#include "features/collections/postcards/PostcardsStorage.h"
#include "features/events/IEventStatistics.h"

namespace analytics {
class AnalyticEvents;
}

namespace postcards {

// Counts the events that began, those that were claimed, and the postcards won.
class PostcardsStatistics final : public statistics::IStatisticsProvider,
                                  public statistics::IAggregatedStatistics<events::IEventStatistics> {
public:
    PostcardsStatistics(analytics::AnalyticEvents& analytics, data::IDatabase& database)
        : _analytics(analytics), _storage(database.Get<PostcardsStorage>()) {}

    engine::Event<> OnCompleted;  // only for a win

    int StartedCount() const override { return _storage.StartedCount; }
    int CompletedCount() const override { return _storage.CompletedCount; }
    int WinsCount() const { return _storage.WinsCount; }

    void Start();
    void Complete(bool win);
    void SetStats(int started, int completed, int wins);

private:
    // Held by reference, like the storage below, so both have to outlive this object.
    analytics::AnalyticEvents& _analytics;
    PostcardsStorage& _storage;
};

}  // namespace postcards
