/*
 * Keeps the list of unfinished classic levels in step with what the player does and with the
 * statistics. Leaving a level adds an entry dated today, while removing or completing it takes the
 * entry out. After app load and after a sync, FillHistoryLevels compares the list with the counts
 * of each difficulty, then adds undated entries or drops the last ones. The entries and the number
 * of unseen ones are stored separately, so the methods here change them together where both have
 * to move.
 */
#include "meta/history/LevelsHistoryService.h"

#include <algorithm>
#include <limits>
#include <numeric>

#include "core/features/IFeaturesActivator.h"
#include "core/time/TimeProvider.h"
#include "data/levels/CoreLevelsProvider.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "engine/base/DateTimeExtensions.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"

namespace meta {

using model::ComplexityType;

// Named just as a template argument in Available, so the declaration is enough.
class LevelsHistoryFeatureActivator;

namespace {

// Undated entries are drawn from so many levels at most, whatever the counts and settings say.
constexpr int LargestPool = 100'000;

// Takes one of the free indexes. When none is left, levels repeat.
int GetRandomIndex(std::vector<int>& free, int levelsCount) {
    engine::Random& random = engine::Random::Shared();
    if (free.empty()) return random.Range(0, levelsCount);
    const auto chosen = free.begin() + random.Range(0, static_cast<int>(free.size()));
    const int index = *chosen;
    free.erase(chosen);
    return index;
}

// Walks from the back, so the entries added last go first and other difficulties keep their
// places. Erasing returns the position after the erased entry, and the next step back from there
// reaches the one before it, so none is skipped. It stops early if the list runs out.
void RemoveLast(LevelsHistoryList& list, ComplexityType difficulty, int count) {
    for (auto entry = list.end(); count > 0 && entry != list.begin();) {
        if ((--entry)->Difficulty != difficulty) continue;
        entry = list.erase(entry);
        --count;
    }
}

}  // namespace

LevelsHistoryService::LevelsHistoryService(core::IFeaturesActivator& features,
                                           statistics::IStatisticsManager& statistics,
                                           core::ITimeProvider& time,
                                           data::CoreLevelsProvider& levelsProvider,
                                           data::IDatabase& database, LevelsHistoryDataStorage& entries)
    : _features(features),
      _classic(*statistics.Get<statistics::ICoreLevelStatistics>()),
      _time(time),
      _totals(*statistics.Get<statistics::ILevelStatistics>()),
      _levelsProvider(levelsProvider),
      _storage(database.Get<LevelsHistoryStorage>()),
      _entries(entries) {}

bool LevelsHistoryService::Available() const {
    return _features.IsActive<LevelsHistoryFeatureActivator>();
}

int LevelsHistoryService::StartedLevels() const {
    return engine::ToInt(_totals.StartedCount());
}

int LevelsHistoryService::FinishedLevels() const {
    return engine::ToInt(_totals.FinishedCount());
}

void LevelsHistoryService::AddLevelToHistory(const model::LevelInfo& level) {
    _entries.Add(LevelsHistoryData::Of(engine::ToGlobalDay(_time.Now()), level));
    AddNotifications(1);
}

void LevelsHistoryService::RemoveLevelFromHistory(const model::LevelInfo& level) {
    // The number of unseen entries falls only if an entry was really removed. CompleteHistoryLevel
    // removes an entry too but leaves that number alone.
    if (_entries.Remove(level)) AddNotifications(-1);
}

void LevelsHistoryService::AddNotifications(int count) {
    // The sum is made in 64 bits, so that it cannot overflow before it is brought back to an int.
    _storage.NotifiedLevelsCount.SetValue(engine::ToInt(std::int64_t{NewLevelsCount()} + count));
}

std::string LevelsHistoryService::GetCasualtyState() {
    return Available() && StartedLevels() == FinishedLevels() ? "winrate_achievement" : "";
}

void LevelsHistoryService::FillHistoryLevels() {
    // This is a copy: all difficulties are corrected in it first, and it is saved once at the end,
    // or not at all if nothing differed.
    LevelsHistoryList list = _entries.Load();
    bool isChanged = false;
    int net = 0;
    for (const ComplexityType difficulty : engine::EnumExtensions<ComplexityType>::EnumsArray()) {
        const int missing = CountMissing(list, difficulty);
        if (missing == 0) continue;
        missing > 0 ? AddUndated(list, difficulty, missing) : RemoveLast(list, difficulty, -missing);
        // Additions and removals offset each other: 3 added for one difficulty and 1 dropped for
        // another raise the unseen count by 2.
        net += missing;
        isChanged = true;
    }
    if (!isChanged) return;
    AddNotifications(net);
    _entries.Save(std::move(list));
}

// With 10 started, 1 active and 6 finished, 3 levels should be listed. A list that holds 5 of them
// gives -2, and one that holds 1 gives 2.
int LevelsHistoryService::CountMissing(const LevelsHistoryList& list, ComplexityType difficulty) const {
    const std::int64_t inList = std::ranges::count(list, difficulty, &LevelsHistoryData::Difficulty);
    const std::int64_t left = engine::ToInt(_classic.StartedCount(difficulty)) -
                              _classic.ActiveCount(difficulty) -
                              engine::ToInt(_classic.FinishedCount(difficulty));
    // The limit stops filling but does not shorten a list that is already longer: with 2100
    // entries and 2500 levels left, the result is 0.
    const std::int64_t most = std::max<std::int64_t>(MostEntries, inList);
    return static_cast<int>(std::clamp<std::int64_t>(left, 0, most) - inList);
}

// Adds entries for levels that were left without being recorded. Levels are dealt in their order, so they are
// drawn from as many of the first ones as the player has started.
void LevelsHistoryService::AddUndated(LevelsHistoryList& list, ComplexityType difficulty, int count) const {
    const auto [version, levelsCount] = _levelsProvider.GetVersionInfo(difficulty);
    const int started = engine::ToInt(_classic.StartedCount(difficulty));
    // With 40 started and 30 levels in this version, indexes 0 to 29 can be drawn. A negative
    // count gives an empty pool instead of a huge vector.
    const int pool = std::clamp(std::min(started, levelsCount), 0, LargestPool);

    std::vector<int> free(static_cast<std::size_t>(pool));
    std::iota(free.begin(), free.end(), 0);
    for (const LevelsHistoryData& entry : list) {
        // An index that is taken in another version does not block the same index in this one.
        if (entry.Difficulty != difficulty || entry.Version != version) continue;
        // The binary search needs sorted indexes. They start in ascending order, and erasing keeps
        // them so. An index that is already gone gives an empty range, so duplicate entries do no
        // harm.
        const auto [first, end] = std::ranges::equal_range(free, entry.Index);
        free.erase(first, end);
    }
    for (int i = 0; i < count; ++i) {
        list.push_back({LevelsHistoryData::NoDay, difficulty, GetRandomIndex(free, pool), version});
    }
}

}  // namespace meta
