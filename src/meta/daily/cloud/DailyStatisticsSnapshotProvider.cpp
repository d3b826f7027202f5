/*
 * Carries the daily statistics between the device's storage and one nested map of a snapshot, and
 * adds the counts of won days and months to that same map. Writing goes from storage through a
 * record into single entries; reading turns the map back into a record and checks it before
 * storage changes. Both providers use the same section and key, so their entry names must stay
 * different.
 */
#include "meta/daily/cloud/DailyStatisticsSnapshotProvider.h"

#include <algorithm>
#include <stdexcept>

#include "data/snapshot/Snapshot.h"
#include "data/statistics/LevelTimesArray.h"
#include "meta/daily/DailyInfo.h"
#include "meta/daily/DailyStorage.h"

namespace daily {

using statistics::DailyStatisticsSnapshot;
using statistics::LevelTimesArray;

namespace {

// Both names belong to the stored format: after a change here, counts saved under the old names
// would no longer be found.
constexpr const char* RecordSection = "Statistics";
constexpr const char* RecordKey = "Daily";

// A missing map, an entry that is no whole number and one beyond the range of int all give 0, so
// 3,000,000,000 reads as 0 rather than as a cut-off number.
int ReadCount(const data::Snapshot& snapshot, std::string_view name) {
    const auto* record = snapshot.TryReadNested<data::SnapshotMap>(RecordSection, RecordKey);
    const auto count = record ? data::Snapshot::TryReadWhole(*record, name) : std::nullopt;
    return count && std::in_range<int>(*count) ? static_cast<int>(*count) : 0;
}

}  // namespace

DailyStatisticsSnapshotProvider::DailyStatisticsSnapshotProvider(data::IDatabase& database)
    : _storage(database.Get<DailyStorage>()) {}

void DailyStatisticsSnapshotProvider::Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions*) {
    DailyStatisticsSnapshot record;
    // Active levels count as started: 2 active and 10 finished give 12, and ReadDifficulty
    // subtracts to get the 2 back.
    record.Started = _storage.ActiveLevelsCount + _storage.FinishedLevelsCount;
    record.Finished = _storage.FinishedLevelsCount;
    record.BestTime = _storage.BestLevelTime;
    record.AvgTime = _storage.AverageLevelTime;
    record.CurrentWinStreak = _storage.CurrentWinStreak;
    record.BestWinStreak = _storage.BestWinStreak;
    record.WinsNoMistakes = _storage.PerfectWinsCount;
    // The snapshot of a year has more counts in the same map, so these are added one by one.
    for (const auto& [name, count] : record.ToMap())
        snapshot.WriteNested(RecordSection, RecordKey, name, count);
}

DailyStatisticsSnapshot DailyStatisticsSnapshotProvider::Convert(const data::Snapshot& snapshot) const {
    const auto* map = snapshot.TryReadNested<data::SnapshotMap>(RecordSection, RecordKey);
    return map ? DailyStatisticsSnapshot(*map) : DailyStatisticsSnapshot();
}

void DailyStatisticsSnapshotProvider::Read(const data::Snapshot& snapshot,
                                           const data::ISnapshotReadOptions*) {
    // Convert turns a missing map into a default record, which would overwrite the device's
    // statistics, so such a snapshot has to stop here.
    if (snapshot.TryReadNested<data::SnapshotMap>(RecordSection, RecordKey))
        ReadDifficulty(Convert(snapshot));
}

void DailyStatisticsSnapshotProvider::ReadDifficulty(const DailyStatisticsSnapshot& record) {
    // All counts are checked ahead of the first SetValue, because a throw halfway would leave a
    // mix of old and new values.
    for (const auto& [name, count] : record.ToMap()) {
        if (!data::StoredCounts::IsCount(*count.As<std::int64_t>())) {
            throw std::invalid_argument("the daily statistics of the snapshot have an impossible " + name);
        }
    }
    _storage.ActiveLevelsCount.SetValue(std::max<std::int64_t>(record.Started - record.Finished, 0));
    _storage.FinishedLevelsCount.SetValue(record.Finished);
    _storage.BestLevelTime.SetValue(record.BestTime);
    _storage.AverageLevelTime.SetValue(record.AvgTime);
    // The record has no single times, so the array is rebuilt from the number of levels and their
    // average.
    _storage.LevelTimesArray.SetValue(
        LevelTimesArray::ToString(LevelTimesArray::Restore(record.Finished, record.AvgTime)));
    _storage.CurrentWinStreak.SetValue(record.CurrentWinStreak);
    _storage.BestWinStreak.SetValue(record.BestWinStreak);
    _storage.PerfectWinsCount.SetValue(record.WinsNoMistakes);
}

void DailyYearRecapSnapshotProvider::Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions*) {
    DailyYearRecapSnapshot counts;
    // No month is filtered out by year here: 31 of 31 days and 5 of 30 give 36 days and 1 month.
    for (const data::InfoMonth& month : _info.AllMonths()) {
        counts.CompletedDays += month.Completed;
        counts.CompletedMonths += month.IsCompleted();
    }
    snapshot.WriteNested(RecordSection, RecordKey, "CompletedDays", counts.CompletedDays);
    snapshot.WriteNested(RecordSection, RecordKey, "CompletedMonths", counts.CompletedMonths);
}

DailyYearRecapSnapshot DailyYearRecapSnapshotProvider::Convert(const data::Snapshot& snapshot) const {
    return {ReadCount(snapshot, "CompletedDays"), ReadCount(snapshot, "CompletedMonths")};
}

}  // namespace daily
