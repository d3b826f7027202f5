/*
 * Adds up the counts of the features' own statistics, asking them anew on each call, so no total
 * is cached and an empty list gives 0.
 */
#pragma once

#include "data/statistics/IStatisticsManager.h"
#include "engine/base/Numbers.h"
#include "engine/container/Container.h"
#include "features/events/IEventStatistics.h"

namespace events {

// The totals over all kinds of events.
class EventsStatistics final : public IEventStatistics, public statistics::IStatisticsAggregator {
public:
    using Members = engine::All<statistics::IAggregatedStatistics<IEventStatistics>>;

    explicit EventsStatistics(const Members& members) : _members(members) {}

    int StartedCount() const override { return Sum(&IEventStatistics::StartedCount); }
    int CompletedCount() const override { return Sum(&IEventStatistics::CompletedCount); }

private:
    int Sum(int (IEventStatistics::*count)() const) const {
        // Kept in 64 bits until the end, since two counts of 2,000,000,000 make 4,000,000,000,
        // more than a 32-bit int holds.
        std::int64_t sum = 0;
        for (const IEventStatistics* member : _members) sum += (member->*count)();
        return engine::ToInt(sum);
    }

    Members _members;
};

}  // namespace events
