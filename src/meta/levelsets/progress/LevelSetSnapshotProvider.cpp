/*
 * Copies the counters of one set between its storage and a nested record under the section and the
 * prettified id. Writing, checking and reading share one table of names and fields, so they cannot
 * drift apart. `Read` checks the record before it changes anything, then replaces the counters,
 * rebuilds the list of times, which the snapshot lacks, and drops the level in progress. `Convert`
 * needs no storage and just extracts two counts.
 */
#include "meta/levelsets/progress/LevelSetSnapshotProvider.h"

#include <algorithm>
#include <array>
#include <stdexcept>

#include "data/snapshot/Snapshot.h"
#include "data/statistics/LevelTimesArray.h"
#include "engine/base/Numbers.h"
#include "meta/levelsets/LevelSetsStorage.h"

namespace levelsets {

using data::Snapshot;
using data::SnapshotMap;
using statistics::LevelTimesArray;

namespace {

constexpr const char* Section = "Statistics";

using StoredCount = data::ValueData<std::int64_t> LevelSetStorage::*;
// A count added here is written, checked and restored without further code.
constexpr auto Counts = std::to_array<std::pair<const char*, StoredCount>>({
    {"StartedCount", &LevelSetStorage::StartedCount},
    {"FinishedCount", &LevelSetStorage::FinishedCount},
    {"AttemptsCount", &LevelSetStorage::AttemptsCount},
    {"PerfectWinsCount", &LevelSetStorage::PerfectWinsCount},
    {"CurrentWinStreak", &LevelSetStorage::CurrentWinStreak},
    {"BestWinStreak", &LevelSetStorage::BestWinStreak},
    {"BestLevelTime", &LevelSetStorage::BestLevelTime},
});

std::int64_t WholeNumber(const SnapshotMap& record, std::string_view name) {
    // A count that cannot be read is taken as 0, which lets a record without a newer field be
    // read.
    return Snapshot::TryReadWhole(record, name).value_or(0);
}

// A document may hold a number without a fraction as a whole one.
double AverageOf(const SnapshotMap& record) {
    const auto* average = Snapshot::TryRead<double>(record, "AverageLevelTime");
    return average ? *average : static_cast<double>(WholeNumber(record, "AverageLevelTime"));
}

engine::DateTime DateOf(const SnapshotMap& record) {
    // A timestamp is in UTC and becomes local time. `LevelSetStatistics` compares this date with
    // its own clock to tell whether today's count still holds.
    if (const auto* date = Snapshot::TryRead<engine::DateTime>(record, "Date")) return *date;
    const auto* timestamp = Snapshot::TryRead<data::Timestamp>(record, "Date");
    return timestamp ? engine::DateTime(timestamp->utcTicks, engine::DateTimeKind::Utc).ToLocal()
                     : engine::DateTime();
}

bool IsSound(const SnapshotMap& record) {
    const auto isCount = [&](const auto& count) {
        return data::StoredCounts::IsCount(WholeNumber(record, count.first));
    };
    const double average = AverageOf(record);
    // Both comparisons are false for NaN, so such an average is refused too.
    return std::ranges::all_of(Counts, isCount) && average >= 0 && average <= data::StoredCounts::Largest;
}

}  // namespace

// The snapshot knows the set by its prettified id, the storage by the plain one.
LevelSetSnapshotProvider::LevelSetSnapshotProvider(const std::string& id, data::IDatabase& database)
    : _name(data::Prettify(id)), _storage(database.Get<LevelSetsStorage>().GetFor(id)) {}

void LevelSetSnapshotProvider::Write(Snapshot& snapshot, const data::ISnapshotWriteOptions*) {
    for (const auto& [name, count] : Counts)
        snapshot.WriteNested(Section, _name, name, (_storage.*count).Value());
    snapshot.WriteNested(Section, _name, "AverageLevelTime", _storage.AverageLevelTime.Value());
    snapshot.WriteNested(Section, _name, "StartedTodayCount", _storage.StartedTodayCount.Value());
    snapshot.WriteNested(Section, _name, "Date", _storage.Date.Value());
}

// With a level in progress and 12 wins here, a snapshot of the same player with 12 wins is
// ignored, while one with 13 replaces the record. The record of a different player replaces it in
// either case.
void LevelSetSnapshotProvider::Read(const Snapshot& snapshot, const data::ISnapshotReadOptions*) {
    const auto* record = snapshot.TryReadNested<SnapshotMap>(Section, _name);
    if (!record) return;
    // Thrown ahead of the first `SetValue`, so a bad record never leaves the storage half
    // replaced.
    if (!IsSound(*record)) throw std::invalid_argument("the snapshot has impossible counts for " + _name);
    // The level in progress may be the one that was won elsewhere.
    if (snapshot.IsOfSamePlayer() && !_storage.LevelState.Value().empty() &&
        WholeNumber(*record, "FinishedCount") <= _storage.FinishedCount)
        return;
    const engine::DateTime date = DateOf(*record);

    for (const auto& [name, count] : Counts) (_storage.*count).SetValue(WholeNumber(*record, name));
    _storage.AverageLevelTime.SetValue(AverageOf(*record));
    _storage.StartedTodayCount.SetValue(
        std::max(engine::ToInt(WholeNumber(*record, "StartedTodayCount")), 0));
    _storage.Date.SetValue(date);
    // Must follow the loop above, because it needs the new `FinishedCount`. The single times are
    // lost, so the list is made up from the count and the truncated average.
    _storage.LevelTimes.SetValue(LevelTimesArray::ToString(
        LevelTimesArray::Restore(_storage.FinishedCount, engine::Truncate(AverageOf(*record)))));
    // This can open a set but never locks one again.
    if (_storage.AttemptsCount > 0) _storage.Unlocked.SetValue(true);

    // The level that is given up here must not count as lost at the next start.
    _storage.LevelState.DeleteValue();
    _storage.HasStartedLevel.SetValue(false);
}

std::optional<LevelSetSnapshot> LevelSetSnapshotProvider::Convert(const Snapshot& snapshot,
                                                                  const std::string& id) {
    const auto* record = snapshot.TryReadNested<SnapshotMap>(Section, data::Prettify(id));
    if (!record) return std::nullopt;
    return LevelSetSnapshot{id, engine::ToInt(WholeNumber(*record, "StartedCount")),
                            engine::ToInt(WholeNumber(*record, "FinishedCount"))};
}

}  // namespace levelsets
