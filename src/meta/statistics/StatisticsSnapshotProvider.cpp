/*
 * Moves the statistics between StatisticsStorage and a snapshot. Write stores the first day and
 * one record per difficulty under a shared section. Read converts the whole section, decides
 * whether the level in progress survives, and only then overwrites the storage. The started count
 * does double duty, as Read also sets the index of the level provider from it.
 */
#include "meta/statistics/StatisticsSnapshotProvider.h"

#include <algorithm>

#include "data/levels/CoreLevelsProvider.h"
#include "data/levels/ILevelInfosManager.h"
#include "data/snapshot/Snapshot.h"
#include "data/statistics/StatisticsStorage.h"
#include "engine/base/Numbers.h"
#include "model/LevelInfo.h"

namespace statistics {
namespace {

constexpr const char* Section = "Statistics";

}  // namespace

StatisticsSnapshotProvider::StatisticsSnapshotProvider(data::ILevelInfosManager& levels,
                                                       data::IDatabase& database)
    : _levels(levels), _storage(database.Get<StatisticsStorage>()) {}

void StatisticsSnapshotProvider::Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions*) {
    using Names = engine::EnumExtensions<model::ComplexityType>;
    snapshot.WriteNested(Section, "FirstDay", _storage.FirstSession.Value());
    for (const model::ComplexityType difficulty : Names::EnumsArray()) {
        DifficultySnapshot record;
        record.Finished = _storage.LevelFinishedCount.Get(difficulty);
        // The level in progress does not count as begun: the player's other device deals it next, too.
        const int inProgress = _storage.IsLevelStarted.Get(difficulty) ? 1 : 0;
        // With 12 started, one of them in progress, and 9 finished, this is max(9, 12 - 1) = 11.
        // The lower bound keeps the record from showing more wins than starts.
        record.Started = std::max(record.Finished, _storage.LevelStartedCount.Get(difficulty) - inProgress);
        record.BestTime = _storage.BestLevelTime.Get(difficulty);
        record.AvgTime = _storage.AverageLevelTime.Get(difficulty);
        record.CurrentWinStreak = _storage.CurrentWinStreak.Get(difficulty);
        record.BestWinStreak = _storage.BestWinStreak.Get(difficulty);
        record.WinsNoMistakes = _storage.PerfectWinsCount.Get(difficulty);
        // The difficulty's text is the key of its record, so changing it changes the stored
        // format.
        snapshot.WriteNested(Section, Names::ToString(difficulty), record.ToMap());
    }
}

std::optional<StatisticsSnapshot> StatisticsSnapshotProvider::Convert(const data::Snapshot& snapshot) const {
    const auto* map = snapshot.TryRead<data::SnapshotMap>(Section);
    return map ? std::optional<StatisticsSnapshot>(*map) : std::nullopt;
}

void StatisticsSnapshotProvider::Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions*) {
    const std::optional<StatisticsSnapshot> statistics = Convert(snapshot);
    if (!statistics) return;
    // Must come before the writes below: it compares the snapshot with the local count of wins,
    // and its at() may throw, which has to happen while nothing has changed.
    const auto kept = LevelToKeep(snapshot, *statistics);
    if (!kept) _levels.UpdateCurrentLevelInfo(nullptr, false);
    // If the snapshot's first day cannot be read, the local one is kept.
    if (statistics->FirstDay != engine::DateTime()) _storage.FirstSession.SetValue(statistics->FirstDay);
    for (const auto& [difficulty, record] : statistics->Difficulties) {
        // The difficulty of a kept level keeps its whole record, including the started flag; the
        // others are replaced.
        if (!kept || difficulty != kept->complexityType) Read(difficulty, record);
    }
}

// The puzzle that was won elsewhere is mostly the same one, since all devices deal them in the same order.
std::shared_ptr<model::LevelInfo> StatisticsSnapshotProvider::LevelToKeep(
    const data::Snapshot& snapshot, const StatisticsSnapshot& statistics) const {
    if (!snapshot.IsOfSamePlayer()) return nullptr;
    auto level = _levels.CurrentLevelInfo();
    // Only a higher count of wins drops the level: 8 in the snapshot against 7 here does, 7
    // against 7 does not. Without a current level the result is null, too.
    const bool isWonElsewhere = level && statistics.Difficulties.at(level->complexityType).Finished >
                                             _storage.LevelFinishedCount.Get(level->complexityType);
    return isWonElsewhere ? nullptr : level;
}

void StatisticsSnapshotProvider::Read(model::ComplexityType difficulty, const DifficultySnapshot& record) {
    // Started already leaves out a level in progress, so the flag is cleared to match.
    _storage.IsLevelStarted.Set(difficulty, false);
    _storage.LevelStartedCount.Set(difficulty, record.Started);
    _storage.LevelFinishedCount.Set(difficulty, record.Finished);
    _storage.BestLevelTime.Set(difficulty, record.BestTime);
    _storage.AverageLevelTime.Set(difficulty, record.AvgTime);
    // The snapshot carries no single times, so the list is rebuilt from the number of wins and
    // their average.
    _storage.LevelTimesArray.SetValues(difficulty, LevelTimesArray::Restore(record.Finished, record.AvgTime));
    _storage.CurrentWinStreak.Set(difficulty, record.CurrentWinStreak);
    _storage.BestWinStreak.Set(difficulty, record.BestWinStreak);
    _storage.PerfectWinsCount.Set(difficulty, record.WinsNoMistakes);
    // Levels that were played on another device do not come again.
    _levels.LevelsProvider().SetIndex(difficulty, std::max(0, engine::ToInt(record.Started)));
}

}  // namespace statistics
