/*
 * Copies the history between the device and a snapshot as serialized text. `Read` first lets
 * `Convert` check that text, and changes nothing if it is absent or unreadable. Otherwise it
 * stores the text and derives the record and the active flag from the parsed list.
 */
#include "features/collections/streaks/record/StreakSnapshotProvider.h"

#include <algorithm>

#include "core/time/TimeProvider.h"
#include "data/snapshot/Snapshot.h"
#include "features/collections/streaks/record/StreakDataSerializer.h"
#include "features/collections/streaks/record/StreaksDataStorage.h"
#include "features/collections/streaks/record/StreaksStorage.h"

namespace streaks {
namespace {

// `Write` and `HistoryTextOf` share this path. With another one, histories that are already
// uploaded would no longer be found.
constexpr const char* HistorySection = "Progression";
constexpr const char* HistoryKey = "Streaks";

const std::string* HistoryTextOf(const data::Snapshot& snapshot) {
    return snapshot.TryReadNested<std::string>(HistorySection, HistoryKey);
}

}  // namespace

StreakSnapshotProvider::StreakSnapshotProvider(IStreaksSerializedDataStorage& history,
                                               const IStreakDataSerializer& serializer,
                                               const core::ITimeProvider& timeProvider,
                                               data::IDatabase& database)
    : _history(history),
      _serializer(serializer),
      _timeProvider(timeProvider),
      _storage(database.Get<StreaksStorage>()) {}

void StreakSnapshotProvider::Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions*) {
    snapshot.WriteNested(HistorySection, HistoryKey, _history.GetSerializedData());
}

void StreakSnapshotProvider::Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions*) {
    const std::optional<std::vector<StreakData>> history = Convert(snapshot).Streaks;
    if (!history) return;
    // The pointer cannot be null here, because `Convert` gives a history only when the text
    // exists.
    _history.SetSerializedData(*HistoryTextOf(snapshot));
    // The date belongs to the replaced history, and would hold back an offer for the new one
    // today.
    _storage.RecoverDialogDate.DeleteValue();
    if (history->empty()) {
        _storage.Record.SetValue(0);
        _storage.HasActiveStreak.SetValue(false);
        return;
    }
    // Streaks of 3, 8 and 5 days give a record of 8, even if the device had a higher one. The
    // maximum needs a list that is not empty, hence the return above.
    _storage.Record.SetValue(std::ranges::max(*history, {}, &StreakData::StreakDays).StreakDays());
    _storage.Unlocked.SetValue(true);
    // Only the last streak can still run, as the list is in order of time.
    _storage.HasActiveStreak.SetValue(!history->back().IsBroken(_timeProvider.Now()));
}

StreakSnapshot StreakSnapshotProvider::Convert(const data::Snapshot& snapshot) const {
    const std::string* text = HistoryTextOf(snapshot);
    if (!text) return {};
    return {_serializer.Deserialize(*text)};
}

}  // namespace streaks
