/*
 * Binds the shared values of the events to their storage keys and moves the value of an older key
 * to its present one.
 */
#include "features/events/EventsStorage.h"

namespace events {

EventsStorage::EventsStorage(data::IStorage& storage)
    : Unlocked(storage, "events_unlocked"),
      IsTutorialShown(storage, "events_tutorial_shown"),
      TutorialEventStarted(storage, "events_tutorial_event_started"),
      TutorialEventEndTime(storage, "events_tutorial_event_end_time") {
    constexpr const char* OldKey = "competition_tutorial_shown_db";
    if (!storage.HasKey(OldKey)) return;
    IsTutorialShown.SetValue(storage.GetData<bool>(OldKey));
    // Without the old key, the next start skips the copy.
    storage.DeleteKey(OldKey);
}

void EventsStorage::TrySetTutorialEventEndTime(engine::DateTime dateTime) {
    TutorialEventStarted.SetValue(true);
    // With 10:00 stored, 12:00 changes nothing and 9:00 replaces it.
    if (TutorialEventEndTime.HasValue() && TutorialEventEndTime.Value() < dateTime) return;
    TutorialEventEndTime.SetValue(dateTime);
}

}  // namespace events
