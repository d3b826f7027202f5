/*
 * Works out the counters and flags of a race again after a cloud sync. Temporary data is cleared
 * before the sync. Afterwards the saved races and a race that has begun give the statistics, and a
 * player with at least one of them is marked as familiar with events. History and event machine
 * are both read in the second step, so they must hold the synced state by then.
 */
#include "features/events/races/record/StagedRaceSyncListener.h"

#include "features/events/EventsStorage.h"
#include "features/events/races/record/StagedRaceEventStatistics.h"
#include "features/events/races/record/StagedRaceSnapshotProvider.h"

namespace races {

StagedRaceSyncListener::StagedRaceSyncListener(const StagedRaceKind& kind,
                                               StagedRaceEventStatistics& statistics,
                                               StagedRacesHistory& history,
                                               core::IReadOnlyEventsContainer& machine,
                                               data::IDatabase& database)
    : _kind(kind),
      _statistics(statistics),
      _history(history),
      _machine(machine),
      _eventsStorage(database.Get<events::EventsStorage>()) {}

void StagedRaceSyncListener::OnWillSyncEventMachine() {
    _kind.Storage().ClearTemporaryData();
}

void StagedRaceSyncListener::OnEventMachineSynced() {
    const std::vector<StagedRaceEventSave> saves = _history.GetSaves();
    StagedRaceTrophiesSnapshot won;
    for (const StagedRaceEventSave& save : saves) won.Count(save.Trophy());

    // Null if the machine has no event of this name or it is of another class.
    const auto race = std::dynamic_pointer_cast<StagedRaceEvent>(_machine.TryGetEvent(_kind.EventName()));
    const bool isActive = race && race->HasBegun();
    const int completed = static_cast<int>(saves.size());
    // Three saved races and one that has begun give 3 completed and 4 started.
    const int started = completed + (isActive ? 1 : 0);
    _statistics.SetStats(started, completed, won.GoldenTrophiesCount, won.SilverTrophiesCount,
                         won.BronzeTrophiesCount);
    // Past this line there is a saved race or one that has begun. So race is not null when saves
    // is empty, and saves is not empty when race is null, which the last two statements rely on.
    if (started == 0) return;

    // This player needs no explanations, and no second race in the window of the last one.
    StagedRaceStorage& storage = _kind.Storage();
    storage.IsHowToPlayShown.SetValue(true);
    storage.IsStageStartedShown.SetValue(isActive);
    _eventsStorage.Unlocked.SetValue(true);
    _eventsStorage.IsTutorialShown.SetValue(true);
    _eventsStorage.TrySetTutorialEventEndTime(saves.empty() ? race->EndTime() : saves.front().EndDay());
    // An event that has not begun yet still supplies its end time here, ahead of the last save.
    storage.LastEventTime.SetValue(race ? race->EndTime() : saves.back().EndDay());
}

}  // namespace races
