/*
 * Declares the statistics of battles and a small reader that adds the weeks to the totals of all
 * events. Getters that take a key describe battles; those of the same name without a key can count
 * differently, so choose the overload with care. The getters here keep no copies: they read the
 * storage at each call, which is shared with the rest of the feature.
 */
#pragma once

#include <cstdint>

#include "data/settings/BaseDataRemoteConfig.h"
#include "data/storage/CountUp.h"
#include "features/battle/BattleStorage.h"
#include "features/battle/IBattleStatistics.h"
#include "features/events/IEventStatistics.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class IEventMachine;
}

namespace battle {

class BattleBotSettings;
class BattlesUserProperty;

// Keeps all counts of battles, and passes each win and loss on to the running week.
class BattleStatistics final : public IBattleStatistics,
                               public statistics::IStatisticsProviderT<BattleLevelsStatsKey> {
public:
    using Key = BattleLevelsStatsKey;

    BattleStatistics(data::IDatabase& database, data::IConfigProvider<BattleBotSettings>& botSettings,
                     core::IEventMachine& eventMachine, analytics::AnalyticEvents& analytics)
        : _storage(database.Get<BattleStorage>()),
          _botSettings(botSettings),
          _eventMachine(eventMachine),
          _analytics(analytics) {}

    // With a level this starts a battle; the overload without arguments starts a week and touches
    // only StartedCount in the storage.
    void Start(const model::LevelInfo& level) override;
    void Win(const model::LevelInfo& level) override;
    void Lose(const model::LevelInfo& level) override;
    void Start() override { CountUp(_storage.StartedCount); }
    void End(const BattleEventResult& result) override;
    void Update() override;

    std::int64_t WinsCount() const override { return _storage.WonLevelsCount; }
    std::int64_t LoseCount() const override { return _storage.LostLevelsCount; }
    int StartedEvents() const override { return _storage.StartedCount; }
    int TrophiesCount() const override;
    int TrophiesCount(BattleTrophyType trophy) const override;
    int Record() const override { return _storage.BattleBestRecord; }
    // Not const, because the first call may store the start value.
    int WinChance() override;
    void SetWinChance(int percent) override;

    // The key goes unused in this group, as battles have one set of counts. It serves only to pick
    // the overload.
    std::int64_t StartedCount(const Key&) const override { return _storage.StartedLevelsCount; }
    // Wins and losses together: 7 and 3 make 10.
    std::int64_t FinishedCount(const Key&) const override { return WinsCount() + LoseCount(); }
    std::int64_t ActiveCount(const Key&) const override { return ActiveCount(); }
    std::int64_t PerfectWinsCount(const Key&) const override { return PerfectWinsCount(); }
    int WinPercentage(const Key&) const override { return WinPercentage(); }
    std::int64_t CurrentStreak(const Key&) const override { return _storage.CurrentWinStreak; }
    std::int64_t BestStreak(const Key&) const override { return BestStreak(); }
    std::int64_t BestTime(const Key&) const override { return BestTime(); }
    std::int64_t AverageTime(const Key&) const override { return _storage.AverageLevelTime; }

    // Without a key, only wins count as started or finished: 7 wins and 3 losses give 7 here,
    // where FinishedCount(Key()) gives 10.
    std::int64_t StartedCount() const override { return WinsCount(); }
    std::int64_t FinishedCount() const override { return WinsCount(); }
    // At most 1, since the storage has room for a single open battle.
    std::int64_t ActiveCount() const override { return _storage.ActiveLevel.HasValue() ? 1 : 0; }
    std::int64_t PerfectWinsCount() const override { return _storage.PerfectWinsCount; }
    // Takes the finished count with the key, which includes losses. The one without would set the
    // wins against themselves.
    int WinPercentage() const override { return GetWinPercentage(FinishedCount(Key()), WinsCount()); }
    std::int64_t BestStreak() const override { return _storage.BestWinStreak; }
    std::int64_t BestTime() const override { return _storage.BestLevelTime; }

private:
    void RecordTime(std::int64_t time);
    void RecordBestStreak();
    void ChangeWinChance(int delta);
    // Throws std::out_of_range for `None`, so callers check for that first. It is const yet
    // returns a counter that can be changed, because the storage is held by reference.
    data::ValueData<int>& CountOf(BattleTrophyType trophy) const;
    const BattlesUserProperty& Properties() const;

    BattleStorage& _storage;
    // Asked again at each use, so the deltas and limits of the win chance are not copied here.
    data::IConfigProvider<BattleBotSettings>& _botSettings;
    core::IEventMachine& _eventMachine;
    analytics::AnalyticEvents& _analytics;
};

// Adds the weeks of battles to the totals of all events.
class BattleEventStatistics final : public statistics::IAggregatedStatistics<events::IEventStatistics> {
public:
    explicit BattleEventStatistics(data::IDatabase& database) : _storage(database.Get<BattleStorage>()) {}

    int StartedCount() const override { return _storage.StartedCount; }
    int CompletedCount() const override { return _storage.CompletedCount; }

private:
    // Const, unlike the reference in BattleStatistics: this class only reads.
    const BattleStorage& _storage;
};

}  // namespace battle
