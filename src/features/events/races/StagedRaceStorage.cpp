/*
 * Ties each saved value of a race to its own key and resets those that belong to a single run.
 */
#include "features/events/races/StagedRaceStorage.h"

namespace races {

// The suffixes are part of the saved data: changing one leaves the value stored under the old key
// unread.
StagedRaceStorage::StagedRaceStorage(data::IStorage& storage, const std::string& eventName)
    : IsOpened(storage, eventName + "_is_opened"),
      IsStageStartedShown(storage, eventName + "_stage_started_shown"),
      IsHowToPlayShown(storage, eventName + "_how_to_play_shown"),
      RosterCache(storage, eventName + "_roster_cache"),
      LastEventTime(storage, eventName + "_last_event_time"),
      EventsHistory(storage, eventName + "_events_history", "{}"),
      StartedCount(storage, eventName + "_started_events_count"),
      GoldenTrophiesCount(storage, eventName + "_golden_trophies_count"),
      SilverTrophiesCount(storage, eventName + "_silver_trophies_count"),
      BronzeTrophiesCount(storage, eventName + "_bronze_trophies_count"),
      CompletedCount(storage, eventName + "_completed_events_count") {}

// The counters, the history, LastEventTime and IsHowToPlayShown stay, as they outlast a single
// race.
void StagedRaceStorage::ClearTemporaryData() {
    IsStageStartedShown.SetValue(false);
    IsOpened.SetValue(false);
    RosterCache.DeleteValue();
}

}  // namespace races
