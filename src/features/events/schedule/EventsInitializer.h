#pragma once

namespace core {
class ISessionInfo;
}
namespace data {
class IDatabase;
}
namespace statistics {
class IStatisticsManager;
}

namespace events {

class EventsAggregator;
class TutorialEventFilter;

// Puts the tutorial's filter in place, and spares the tutorial those who played events before there was one.
class EventsInitializer final {
public:
    EventsInitializer(EventsAggregator& aggregator, TutorialEventFilter& filter, core::ISessionInfo& session,
                      statistics::IStatisticsManager& statistics, data::IDatabase& database);
};

}  // namespace events
