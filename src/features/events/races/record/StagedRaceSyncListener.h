#pragma once

#include "features/events/IEventMachineRunner.h"

namespace data {
class IDatabase;
}
namespace events {
class EventsStorage;
}

namespace races {

class StagedRaceEventStatistics;
class StagedRaceKind;
class StagedRacesHistory;

// A cloud save brings only the history and the running event. This works out the rest from them.
class StagedRaceSyncListener : public events::IEventMachineSyncListener {
public:
    StagedRaceSyncListener(const StagedRaceKind& kind, StagedRaceEventStatistics& statistics,
                           StagedRacesHistory& history, events::IReadOnlyEventsContainer& machine,
                           data::IDatabase& database);

    void OnWillSyncEventMachine() override;
    void OnEventMachineSynced() override;

private:
    const StagedRaceKind& _kind;
    StagedRaceEventStatistics& _statistics;
    StagedRacesHistory& _history;
    events::IReadOnlyEventsContainer& _machine;
    events::EventsStorage& _eventsStorage;
};

}  // namespace races
