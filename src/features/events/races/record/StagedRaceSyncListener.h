#pragma once

#include "core/eventmachine/IEventMachineRunner.h"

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
class StagedRaceSyncListener : public core::IEventMachineSyncListener {
public:
    StagedRaceSyncListener(const StagedRaceKind& kind, StagedRaceEventStatistics& statistics,
                           StagedRacesHistory& history, core::IReadOnlyEventsContainer& machine,
                           data::IDatabase& database);

    void OnWillSyncEventMachine() override;
    void OnEventMachineSynced() override;

private:
    const StagedRaceKind& _kind;
    StagedRaceEventStatistics& _statistics;
    StagedRacesHistory& _history;
    core::IReadOnlyEventsContainer& _machine;
    events::EventsStorage& _eventsStorage;
};

}  // namespace races
