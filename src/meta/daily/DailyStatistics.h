/*
 * Answers questions about daily results straight from DailyStorage and keeps no counters of its
 * own. Calls without a key serve the totals of all modes, while calls with the key serve the daily
 * puzzle's own record. The two differ in the started count, and so in the win percentage; the
 * other keyed getters return the same as the plain ones. Start, Win and Lose change the values,
 * and the setters let a recount overwrite them.
 */
#pragma once

#include "engine/container/Container.h"
#include "meta/daily/DailyStorage.h"
#include "meta/daily/IDailyStatistics.h"

namespace data {
class IDailyManager;
}

namespace daily {

class DailyInfo;

// The record of daily puzzles. A win also marks its day in the calendar.
class DailyStatistics final : public IDailyStatistics,
                              public statistics::IStatisticsProviderT<DailyLevelsStatsKey> {
public:
    using Key = DailyLevelsStatsKey;

    DailyStatistics(data::IDatabase& database, DailyInfo& info,
                    const engine::Lazy<data::IDailyManager>& manager)
        : _storage(database.Get<DailyStorage>()), _info(info), _manager(manager) {}

    void Start(const model::LevelInfo& level) override;
    void Win(const model::LevelInfo& level) override;
    void Lose(const model::LevelInfo& level) override;

    std::int64_t StartedCount() const override { return FinishedCount(); }
    std::int64_t FinishedCount() const override { return _storage.FinishedLevelsCount; }
    std::int64_t ActiveCount() const override { return 0; }
    std::int64_t PerfectWinsCount() const override { return _storage.PerfectWinsCount; }
    // Started and finished are the same number here, so unfinished daily puzzles do not lower this
    // percentage.
    int WinPercentage() const override { return GetWinPercentage(StartedCount(), FinishedCount()); }
    std::int64_t CurrentStreak() const override { return _storage.CurrentWinStreak; }
    std::int64_t BestStreak() const override { return _storage.BestWinStreak; }
    std::int64_t BestTime() const override { return _storage.BestLevelTime; }
    std::int64_t AverageTime() const override { return _storage.AverageLevelTime; }

    std::int64_t StartedCount(const Key&) const override {
        // Includes puzzles that were begun but not won: 3 active and 7 finished give 10 started.
        return _storage.ActiveLevelsCount + FinishedCount();
    }
    std::int64_t FinishedCount(const Key&) const override { return FinishedCount(); }
    std::int64_t ActiveCount(const Key&) const override { return 0; }
    std::int64_t PerfectWinsCount(const Key&) const override { return PerfectWinsCount(); }
    int WinPercentage(const Key& key) const override {
        // Uses the keyed started count, so with 3 active and 7 finished the percentage is worked
        // out from 10 and 7.
        return GetWinPercentage(StartedCount(key), FinishedCount());
    }
    std::int64_t CurrentStreak(const Key&) const override { return CurrentStreak(); }
    std::int64_t BestStreak(const Key&) const override { return BestStreak(); }
    std::int64_t BestTime(const Key&) const override { return BestTime(); }
    std::int64_t AverageTime(const Key&) const override { return AverageTime(); }

    void SetStats(std::int64_t value) override;
    // These setters replace the stored value and raise no event. DailyManager uses them to write
    // the counts it has rebuilt from the stored days.
    void SetFinishedCount(std::int64_t count) override { _storage.FinishedLevelsCount.SetValue(count); }
    void SetActiveCount(std::int64_t count) override { _storage.ActiveLevelsCount.SetValue(count); }
    int GetCompletedMonths() const override { return _storage.CompletedMonthsCount; }
    void SetCompletedMonths(int count) override { _storage.CompletedMonthsCount.SetValue(count); }
    data::InfoMonth GetMonthInfo(const engine::DateTime& date) const override;

private:
    void EndActiveLevel();
    void RecordTime(std::int64_t time);

    DailyStorage& _storage;
    // Must be the same DailyInfo that the manager writes to, because Win marks the day there and
    // then reads the month from here.
    DailyInfo& _info;
    // Used only when a win marks its day. The manager in turn reaches these statistics through the
    // statistics manager, so neither should need the other while being built. The Lazy itself is
    // held by reference and must outlive this object.
    const engine::Lazy<data::IDailyManager>& _manager;
};

}  // namespace daily
