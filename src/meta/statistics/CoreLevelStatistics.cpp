/*
 * Keeps the record of classic levels for each difficulty and derives the totals from it. Start
 * raises the started count and sets a flag for the level in progress; Win or Lose clears the flag,
 * and Win also updates times, streaks and perfect wins. All state lives in StatisticsStorage, so
 * the getters read what the last call wrote. A loss has no counter of its own: it shows as a start
 * without a finish.
 */
#include "meta/statistics/CoreLevelStatistics.h"

#include <algorithm>

#include "data/statistics/StatisticsStorage.h"
#include "game/level/LevelsHistoryComponent.h"
#include "model/LevelInfo.h"

namespace statistics {

using model::ComplexityType;

namespace {

const std::vector<ComplexityType>& Difficulties() {
    return engine::EnumExtensions<ComplexityType>::EnumsArray();
}

template <class T>
void Add(ComplexityMultiKeyValue<T>& values, ComplexityType difficulty, T amount) {
    values.Set(difficulty, values.Get(difficulty) + amount);
}

std::int64_t Sum(const ComplexityMultiKeyValue<std::int64_t>& values) {
    std::int64_t sum = 0;
    for (const ComplexityType difficulty : Difficulties()) sum += values.Get(difficulty);
    return sum;
}

}  // namespace

CoreLevelStatistics::CoreLevelStatistics(data::IDatabase& database)
    : _storage(database.Get<StatisticsStorage>()) {}

std::int64_t CoreLevelStatistics::StartedCount(const Key& key) const {
    return _storage.LevelStartedCount.Get(key.Difficulty);
}
std::int64_t CoreLevelStatistics::FinishedCount(const Key& key) const {
    return _storage.LevelFinishedCount.Get(key.Difficulty);
}
std::int64_t CoreLevelStatistics::ActiveCount(const Key& key) const {
    // The flag alone is not enough: when starts equal finishes, no start is left that could be in
    // progress.
    return _storage.IsLevelStarted.Get(key.Difficulty) && StartedCount(key) != FinishedCount(key) ? 1 : 0;
}
std::int64_t CoreLevelStatistics::PerfectWinsCount(const Key& key) const {
    return _storage.PerfectWinsCount.Get(key.Difficulty);
}
int CoreLevelStatistics::WinPercentage(const Key& key) const {
    // A level in progress is taken out first. With 10 started, 7 finished and one active, the
    // percentage is worked out from 9 and 7.
    return GetWinPercentage(StartedCount(key) - ActiveCount(key), FinishedCount(key));
}
std::int64_t CoreLevelStatistics::CurrentStreak(const Key& key) const {
    return _storage.CurrentWinStreak.Get(key.Difficulty);
}
std::int64_t CoreLevelStatistics::BestStreak(const Key& key) const {
    return _storage.BestWinStreak.Get(key.Difficulty);
}
std::int64_t CoreLevelStatistics::BestTime(const Key& key) const {
    return _storage.BestLevelTime.Get(key.Difficulty);
}
std::int64_t CoreLevelStatistics::AverageTime(const Key& key) const {
    return _storage.AverageLevelTime.Get(key.Difficulty);
}

void CoreLevelStatistics::Start(const model::LevelInfo& level) {
    for (const ComplexityType difficulty : Difficulties()) {
        // This includes the difficulty about to start, so beginning a new level over an unfinished
        // one ends the streak there too. It must come before the flag is set below.
        if (_storage.IsLevelStarted.Get(difficulty)) LoseComplexity(difficulty);
    }
    Add<std::int64_t>(_storage.LevelStartedCount, level.complexityType, 1);
    _storage.IsLevelStarted.Set(level.complexityType, true);
}

void CoreLevelStatistics::Win(const model::LevelInfo& level) {
    const ComplexityType difficulty = level.complexityType;
    // A level from the history leaves the flag alone, since another level may be in progress meanwhile.
    if (!game::IsLevelHistory(level)) _storage.IsLevelStarted.Set(difficulty, false);
    Add<std::int64_t>(_storage.LevelFinishedCount, difficulty, 1);
    // The cloud may have replaced the record since the level was begun.
    _storage.LevelStartedCount.Set(difficulty, std::max(_storage.LevelStartedCount.Get(difficulty),
                                                        _storage.LevelFinishedCount.Get(difficulty)));

    LevelTimesArray& times = _storage.LevelTimesArray;
    times.Add(difficulty, level.time);
    // The average is taken after the new time was added, so it includes this win.
    _storage.AverageLevelTime.Set(difficulty, LevelTimesArray::GetAverage(times.GetValues(difficulty)));
    // The finished count already includes this win, so it is 1 for the first win, when no earlier
    // best time exists.
    _storage.BestLevelTime.Set(difficulty,
                               LevelTimesArray::GetBest(_storage.LevelFinishedCount.Get(difficulty),
                                                        _storage.BestLevelTime.Get(difficulty), level.time));

    Add<std::int64_t>(_storage.CurrentWinStreak, difficulty, 1);
    // The current streak was raised just before, so a streak going from 4 to 5 lifts a best of 4
    // to 5 at once.
    _storage.BestWinStreak.Set(difficulty, std::max(BestStreak(difficulty), CurrentStreak(difficulty)));
    if (level.mistakesCount == 0) Add<std::int64_t>(_storage.PerfectWinsCount, difficulty, 1);
    // Raised last, so that listeners read the finished record. Start and Lose do not raise it.
    LevelCompleted.RaiseAll();
}

void CoreLevelStatistics::Lose(const model::LevelInfo& level) {
    LoseComplexity(level.complexityType);
}

void CoreLevelStatistics::LoseComplexity(ComplexityType difficulty) {
    // The started count stays as it is, which is what makes the loss lower the win percentage.
    _storage.IsLevelStarted.Set(difficulty, false);
    _storage.CurrentWinStreak.Set(difficulty, 0);
}

std::int64_t CoreLevelStatistics::StartedCount() const {
    // Unlike the count for one difficulty, this total already leaves out the level in progress, so
    // WinPercentage below must not subtract it again.
    return Sum(_storage.LevelStartedCount) - ActiveCount();
}
std::int64_t CoreLevelStatistics::FinishedCount() const {
    return Sum(_storage.LevelFinishedCount);
}
std::int64_t CoreLevelStatistics::ActiveCount() const {
    // The bool becomes 0 or 1: however many flags are set, the total counts one active level.
    return std::ranges::any_of(
        Difficulties(), [&](ComplexityType difficulty) { return _storage.IsLevelStarted.Get(difficulty); });
}
std::int64_t CoreLevelStatistics::PerfectWinsCount() const {
    return Sum(_storage.PerfectWinsCount);
}
int CoreLevelStatistics::WinPercentage() const {
    return GetWinPercentage(StartedCount(), FinishedCount());
}
std::int64_t CoreLevelStatistics::BestStreak() const {
    std::int64_t best = 0;
    for (const ComplexityType difficulty : Difficulties()) best = std::max(best, BestStreak(difficulty));
    return best;
}
std::int64_t CoreLevelStatistics::BestTime() const {
    std::int64_t best = 0;
    for (const ComplexityType difficulty : Difficulties()) {
        const std::int64_t time = BestTime(difficulty);
        // A difficulty without wins is skipped, as its time means nothing, and a best of 0 means
        // that none was found yet. Times of 300 and 240 with wins give 240; no wins at all give 0.
        if (FinishedCount(difficulty) > 0 && (best == 0 || time < best)) best = time;
    }
    return best;
}

ComplexityType CoreLevelStatistics::FavoriteDifficulty() const {
    auto favorite = ComplexityType::Easy;
    // Starting at 1 skips difficulties without wins, so a player who has won nothing gets Easy.
    std::int64_t most = 1;
    for (const ComplexityType difficulty : Difficulties()) {
        // Equal counts pass, so a tie goes to the later difficulty: wins of 3, 5 and 5 give the
        // third.
        if (FinishedCount(difficulty) < most) continue;
        most = FinishedCount(difficulty);
        favorite = difficulty;
    }
    return favorite;
}

// Writes one number into all five counters. Starts then equal finishes, so ActiveCount for the key
// is 0 even if the flag is set. The times are left alone.
void CoreLevelStatistics::SetStats(const Key& key, std::int64_t stats) {
    _storage.LevelStartedCount.Set(key.Difficulty, stats);
    _storage.LevelFinishedCount.Set(key.Difficulty, stats);
    _storage.PerfectWinsCount.Set(key.Difficulty, stats);
    _storage.BestWinStreak.Set(key.Difficulty, stats);
    _storage.CurrentWinStreak.Set(key.Difficulty, stats);
    LevelCompleted.RaiseAll();
}

}  // namespace statistics
