/*
 * Answers questions about the progress of one set directly from its storage, so a record replaced
 * by a snapshot shows at once. The getters come in two forms, with and without a key, which agree
 * except on the started levels. `Start`, `Win` and `Lose` change the counts, and the getters for
 * the free levels may do so too, because they begin a new day when the date has changed.
 */
#pragma once

#include "meta/levelsets/ILevelSetStatistics.h"
#include "meta/levelsets/LevelSetEvents.h"
#include "meta/levelsets/LevelSetsSettings.h"
#include "meta/levelsets/LevelSetsStorage.h"

namespace core {
class ITimeProvider;
class ITimerManager;
}  // namespace core

namespace levelsets {

// Counts the starts, wins and losses of one set, and with them its free levels of the day.
class LevelSetStatistics final : public ILevelSetStatistics, public engine::Owner {
    using Key = LevelSetStatsKey;

public:
    LevelSetStatistics(LevelSetEvents& events, data::IDatabase& database, core::ITimerManager& timers,
                       core::ITimeProvider& time, data::IConfigProvider<LevelSetsSettings>& settings);

    const std::string& ID() const { return _id; }
    // The getters with a key do not look at it, so this has to be asked first.
    bool CanHandle(const Key& key) const override { return key.ID == _id; }

    // Leaves out the level in progress, in line with an `ActiveCount` of 0. After 7 wins with the
    // eighth level begun this is 7, while the form with a key returns 8.
    std::int64_t StartedCount() const override { return FinishedCount(); }
    std::int64_t FinishedCount() const override { return _storage.FinishedCount; }
    std::int64_t ActiveCount() const override { return 0; }
    std::int64_t PerfectWinsCount() const override { return _storage.PerfectWinsCount; }
    int WinPercentage() const override;
    std::int64_t BestStreak() const override { return _storage.BestWinStreak; }
    std::int64_t BestTime() const override { return _storage.BestLevelTime; }

    std::int64_t StartedCount(const Key&) const override { return _storage.StartedCount; }
    std::int64_t FinishedCount(const Key&) const override { return FinishedCount(); }
    std::int64_t ActiveCount(const Key&) const override { return ActiveCount(); }
    std::int64_t PerfectWinsCount(const Key&) const override { return PerfectWinsCount(); }
    int WinPercentage(const Key&) const override { return WinPercentage(); }
    std::int64_t CurrentStreak(const Key&) const override { return _storage.CurrentWinStreak; }
    std::int64_t BestStreak(const Key&) const override { return BestStreak(); }
    std::int64_t BestTime(const Key&) const override { return BestTime(); }
    std::int64_t AverageTime(const Key&) const override;

    void Start(const model::LevelInfo& level) override;
    void Win(const model::LevelInfo& level) override;
    void Lose(const model::LevelInfo& level) override;

    std::int64_t AttemptsCount() const override { return _storage.AttemptsCount; }
    // Not const, as it may reset the stored count.
    int StartedTodayCount() override;
    bool HasFreeLevels() override;
    std::shared_ptr<core::ITimer> GetResetTimer() override;
    void SetFinishedCount(std::int64_t count) override;

private:
    void UpdateStartedTodayCount();
    void ChangeStartedTodayCount(std::int64_t by);
    // Keeps the best streak from falling below the current one.
    void SetCurrentStreak(std::int64_t streak);

    // Must stay declared before `_storage`, which is looked up with it during construction.
    const std::string _id;
    LevelSetStorage& _storage;
    core::ITimerManager& _timers;
    core::ITimeProvider& _time;
    data::IConfigProvider<LevelSetsSettings>& _settings;
};

}  // namespace levelsets
