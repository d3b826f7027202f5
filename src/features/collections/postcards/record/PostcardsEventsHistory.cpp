/*
 * Keeps the list of claimed events together with the stored end of the last one, which both ways
 * of changing the list update.
 */
#include "features/collections/postcards/record/PostcardsEventsHistory.h"

#include "core/time/TimeProvider.h"
#include "features/collections/postcards/PostcardsEvent.h"

namespace postcards {

// The completion time is not checked, only the number and the two days.
bool PostcardsEventSave::IsSound() const {
    return _postcard >= 0 && engine::IsGlobalDay(_startDay) && engine::IsGlobalDay(_endDay);
}

PostcardsEventsHistory::PostcardsEventsHistory(core::ITimeProvider& timeProvider, data::IDatabase& database)
    : _timeProvider(timeProvider),
      _storage(database.Get<PostcardsStorage>()),
      _saves(_storage.History, "the history of postcards") {}

void PostcardsEventsHistory::SetSaves(std::vector<PostcardsEventSave> saves) {
    // The newest save is the last. Its day must be read before the list is moved away below.
    saves.empty() ? _storage.PreviousEventEndTime.DeleteValue()
                  : _storage.PreviousEventEndTime.SetValue(saves.back().EndDay());
    _saves.SetSaves(std::move(saves));
}

void PostcardsEventsHistory::SaveEvent(const PostcardsEvent& event) {
    const engine::DateTime now = _timeProvider.Now();
    _saves.Append({event.StartTime(), event.EndTime(), now, event.PostcardIndex, event.Won()});
    // An event claimed early ends the moment it is claimed. One claimed late counts up to its own
    // end: if it ended on Monday and is claimed on Wednesday, Monday is stored, so a week starting
    // on Tuesday is not taken for played.
    _storage.PreviousEventEndTime.SetValue(std::min(now, event.EndTime()));
    Changed.RaiseAll();
}

}  // namespace postcards
