/*
 * Reads the level statistics of a snapshot from nested maps into plain structs, and writes the
 * counts of one difficulty back to a map. The player's record takes its first day, then one inner
 * map per difficulty, which DifficultySnapshot turns into counts. A missing entry throws out of
 * the constructor, so no half-read record comes into being.
 */
#include "data/statistics/StatisticsSnapshot.h"

#include <stdexcept>

#include "data/snapshot/Snapshot.h"
#include "engine/base/EnumExtensions.h"

namespace statistics {
namespace {

using namespace engine;

struct Count {
    const char* name;
    std::int64_t DifficultySnapshot::* value;
};
// Reading and writing both loop over this table, so a count added here is written to new snapshots
// and also demanded of old ones, which are rejected without it.
constexpr Count Counts[] = {
    {"Started", &DifficultySnapshot::Started},
    {"Finished", &DifficultySnapshot::Finished},
    {"BestTime", &DifficultySnapshot::BestTime},
    {"AvgTime", &DifficultySnapshot::AvgTime},
    {"CurrentWinStreak", &DifficultySnapshot::CurrentWinStreak},
    {"BestWinStreak", &DifficultySnapshot::BestWinStreak},
    {"WinsNoMistakes", &DifficultySnapshot::WinsNoMistakes},
};

template <class T>
const T& Read(const data::SnapshotMap& map, const std::string& name) {
    if (const T* value = data::Snapshot::TryRead<T>(map, name)) return *value;
    throw std::invalid_argument("the statistics of the snapshot have no " + name);
}

// Only an absent entry throws; one of another kind gives the default date. A timestamp holds UTC
// ticks and is brought to local time, while a DateTime is returned as it is.
DateTime ReadDate(const data::SnapshotMap& map, const std::string& name) {
    const auto found = map.find(name);
    if (found == map.end()) throw std::invalid_argument("the statistics of the snapshot have no " + name);
    if (const auto* date = found->second.As<DateTime>()) return *date;
    const auto* timestamp = found->second.As<data::Timestamp>();
    return timestamp ? DateTime(timestamp->utcTicks, DateTimeKind::Utc).ToLocal() : DateTime();
}

}  // namespace

DifficultySnapshot::DifficultySnapshot(const data::SnapshotMap& map) {
    for (const auto& [name, value] : Counts) this->*value = Read<std::int64_t>(map, name);
}

data::SnapshotMap DifficultySnapshot::ToMap() const {
    data::SnapshotMap map;
    for (const auto& [name, value] : Counts) map.emplace(name, this->*value);
    return map;
}

StatisticsSnapshot::StatisticsSnapshot(const data::SnapshotMap& map) : FirstDay(ReadDate(map, "FirstDay")) {
    using Names = EnumExtensions<model::ComplexityType>;
    for (const model::ComplexityType difficulty : Names::EnumsArray()) {
        Difficulties.emplace(difficulty, Read<data::SnapshotMap>(map, Names::ToString(difficulty)));
    }
}

}  // namespace statistics
