#pragma once

namespace core {
class EventsAggregator;
class ISessionInfo;
}  // namespace core
namespace data {
class IDatabase;
}
namespace statistics {
class IStatisticsManager;
}

namespace events {

class TutorialEventFilter;

// Puts the tutorial's filter in place, and skips the tutorial for players who played events before it
// existed.
class EventsInitializer final {
public:
    EventsInitializer(core::EventsAggregator& aggregator, TutorialEventFilter& filter,
                      core::ISessionInfo& session, statistics::IStatisticsManager& statistics,
                      data::IDatabase& database);
};

}  // namespace events
