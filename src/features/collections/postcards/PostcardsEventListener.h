#pragma once

namespace analytics {
class AnalyticEvents;
}
namespace data {
class IDatabase;
}
namespace statistics {
class IStatisticsManager;
}

namespace postcards {

class PostcardsEvent;
class PostcardsEventsHistory;
class PostcardsStatistics;
class PostcardsStorage;

// Hears each step of an event. It must not throw, since the event would be dropped.
class IPostcardsEventListener {
public:
    virtual ~IPostcardsEventListener() = default;

    virtual void Prepared(const PostcardsEvent& event) = 0;
    virtual void Started(const PostcardsEvent& event) = 0;
    virtual void Completed(const PostcardsEvent& event) = 0;
    virtual void Ended(const PostcardsEvent& /*event*/) {}
    virtual void RewardClaimed(const PostcardsEvent& event) = 0;
};

// Keeps the statistics and the history, and reports to the analytics.
class PostcardsEventListener final : public IPostcardsEventListener {
public:
    PostcardsEventListener(statistics::IStatisticsManager& allStatistics, PostcardsStatistics& statistics,
                           PostcardsEventsHistory& history, analytics::AnalyticEvents& analytics,
                           data::IDatabase& database);

    void Prepared(const PostcardsEvent& event) override;
    void Started(const PostcardsEvent& event) override;
    void Completed(const PostcardsEvent& event) override;
    void RewardClaimed(const PostcardsEvent& event) override;

private:
    statistics::IStatisticsManager& _allStatistics;
    PostcardsStatistics& _statistics;
    PostcardsEventsHistory& _history;
    analytics::AnalyticEvents& _analytics;
    PostcardsStorage& _storage;
};

}  // namespace postcards
