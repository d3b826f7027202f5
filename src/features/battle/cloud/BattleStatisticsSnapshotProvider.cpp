/*
 * Moves the battle counts between the storage and a map kept under "Statistics" and "Battle" in
 * the snapshot. One table ties each key to its field on both sides, and Write, Convert and Read
 * all walk it. Read lets Convert check the whole map before it stores a value, so a bad count
 * throws while the storage is still unchanged.
 */
#include "features/battle/cloud/BattleStatisticsSnapshotProvider.h"

#include <stdexcept>
#include <string>
#include <utility>

#include "data/settings/Validation.h"
#include "data/snapshot/Snapshot.h"
#include "data/statistics/LevelTimesArray.h"
#include "data/storage/StoredCounts.h"
#include "engine/base/Numbers.h"
#include "features/battle/BattleStorage.h"

namespace battle {

using statistics::LevelTimesArray;

namespace {

struct CloudCount {
    const char* name;
    std::int64_t BattleStatisticsSnapshot::* value;
    data::ValueData<std::int64_t> BattleStorage::* stored;
};

// The fields inherited from DifficultySnapshot fit as well, since a pointer to a member of a base
// converts to one of the derived class. A new row makes its key required: Convert then throws for
// snapshots that were written without it.
constexpr CloudCount CloudCounts[] = {
    {"Wins", &BattleStatisticsSnapshot::Wins, &BattleStorage::WonLevelsCount},
    {"Defeats", &BattleStatisticsSnapshot::Defeats, &BattleStorage::LostLevelsCount},
    {"BestTime", &BattleStatisticsSnapshot::BestTime, &BattleStorage::BestLevelTime},
    {"AvgTime", &BattleStatisticsSnapshot::AvgTime, &BattleStorage::AverageLevelTime},
    {"CurrentWinStreak", &BattleStatisticsSnapshot::CurrentWinStreak, &BattleStorage::CurrentWinStreak},
    {"BestWinStreak", &BattleStatisticsSnapshot::BestWinStreak, &BattleStorage::BestWinStreak},
    {"WinsNoMistakes", &BattleStatisticsSnapshot::WinsNoMistakes, &BattleStorage::PerfectWinsCount},
};

std::int64_t ReadCount(const data::SnapshotMap& map, const std::string& name) {
    if (const auto count = data::Snapshot::TryReadWhole(map, name)) return *count;
    throw std::invalid_argument("the battles of the snapshot have no " + name);
}

}  // namespace

BattleStatisticsSnapshotProvider::BattleStatisticsSnapshotProvider(data::IDatabase& database)
    : _storage(database.Get<BattleStorage>()) {}

void BattleStatisticsSnapshotProvider::Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions*) {
    data::SnapshotMap map;
    for (const CloudCount& count : CloudCounts) map.emplace(count.name, (_storage.*count.stored).Value());
    map.emplace("WinChance", _storage.WinChance.Value());
    snapshot.WriteNested("Statistics", "Battle", std::move(map));
}

BattleStatisticsSnapshot BattleStatisticsSnapshotProvider::Convert(const data::Snapshot& snapshot) const {
    const auto* map = snapshot.TryReadNested<data::SnapshotMap>("Statistics", "Battle");
    // The counts are 0 in this result, but WinChance is -1.
    if (!map) return {};
    BattleStatisticsSnapshot record;
    for (const CloudCount& count : CloudCounts) {
        // A count below 0 throws here, and the key is passed on to name the culprit.
        record.*count.value = data::Validation::ValidateRangeOrThrow<std::int64_t>(
            ReadCount(*map, count.name), 0, data::StoredCounts::Largest, count.name);
    }
    // Must follow the loop, which fills in Wins. With 12 wins and 5 defeats both become 12, not
    // 17.
    record.Started = record.Finished = record.Wins;
    // Kept out of the range check above, which would refuse the default of -1.
    record.WinChance = engine::ToInt(ReadCount(*map, "WinChance"));
    return record;
}

void BattleStatisticsSnapshotProvider::Read(const data::Snapshot& snapshot,
                                            const data::ISnapshotReadOptions*) {
    // Convert answers a missing map with defaults, so without this test they would overwrite the
    // player's own counts.
    if (!snapshot.TryReadNested<data::SnapshotMap>("Statistics", "Battle")) return;
    const BattleStatisticsSnapshot record = Convert(snapshot);
    for (const CloudCount& count : CloudCounts) (_storage.*count.stored).SetValue(record.*count.value);
    // The snapshot has no single level times, so the array is made again from the number of wins
    // and their average.
    _storage.LevelTimesArray.SetValue(
        LevelTimesArray::ToString(LevelTimesArray::Restore(record.Wins, record.AvgTime)));
    _storage.WinChance.SetValue(record.WinChance);
}

}  // namespace battle
