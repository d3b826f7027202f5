#pragma once

#include "core/eventmachine/IEventMachineRunner.h"

namespace data {
class IDatabase;
}
namespace events {
class EventsStorage;
}

namespace postcards {

class PostcardsEventsHistory;
class PostcardsStatistics;
class PostcardsStorage;

// The cloud keeps only the history and the running event. This works the counters and flags out from them.
class PostcardsSyncListener final : public core::IEventMachineSyncListener {
public:
    PostcardsSyncListener(core::IReadOnlyEventsContainer& events, PostcardsStatistics& statistics,
                          PostcardsEventsHistory& history, data::IDatabase& database);

    void OnWillSyncEventMachine() override;
    void OnEventMachineSynced() override;

private:
    core::IReadOnlyEventsContainer& _events;
    PostcardsStatistics& _statistics;
    PostcardsEventsHistory& _history;
    PostcardsStorage& _storage;
    events::EventsStorage& _eventsStorage;
};

}  // namespace postcards
