/*
 * Ties the stored values of the postcards to their keys and clears those that belong to a single
 * event.
 */
#include "features/collections/postcards/PostcardsStorage.h"

namespace postcards {

// The keys link to what players have already saved, so a renamed key would no longer find its old
// value. The history defaults to an empty JSON object.
PostcardsStorage::PostcardsStorage(data::IStorage& storage)
    : Unlocked(storage, "postcards_unlocked"),
      IsHowToPlayShown(storage, "postcards_how_to_play_shown"),
      IsEventStartedShown(storage, "postcards_event_started_shown"),
      PostcardIndex(storage, "postcards_postcard_index"),
      StartedCount(storage, "postcards_started_count"),
      CompletedCount(storage, "postcards_completed_count"),
      WinsCount(storage, "postcards_wins_count"),
      History(storage, "postcards_history", "{}"),
      PreviousEventEndTime(storage, "postcards_previous_event_end_time"),
      IsWidgetShown(storage, "postcards_widget_shown"),
      PreviousWidgetPoints(storage, "postcards_widget_previous_points"),
      PreviousScreenPoints(storage, "postcards_screen_previous_points") {}

// The counters, the history, the unlock and the how-to-play flag outlive an event and stay.
void PostcardsStorage::ClearTemporaryData() {
    IsEventStartedShown.DeleteValue();
    IsWidgetShown.DeleteValue();
    PreviousWidgetPoints.DeleteValue();
    PreviousScreenPoints.DeleteValue();
}

}  // namespace postcards
