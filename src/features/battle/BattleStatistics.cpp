/*
 * Counts what happens in battles and moves the win chance after each result. Win and Lose first
 * tell the running week, if there is one, then change the stored counts and report new totals to
 * the analytics. End books a finished week with its trophy. The numbers live in BattleStorage and
 * later steps read what earlier ones wrote, so the order of the calls matters.
 */
#include "features/battle/BattleStatistics.h"

#include <algorithm>
#include <stdexcept>

#include "core/eventmachine/IEventMachine.h"
#include "data/statistics/LevelTimesArray.h"
#include "data/storage/CountUp.h"
#include "engine/base/Numbers.h"
#include "features/battle/BattleAnalytics.h"
#include "features/battle/bot/BattleBotSettings.h"
#include "features/battle/week/BattleEventRunner.h"
#include "model/LevelInfo.h"

namespace battle {

void BattleStatistics::Start(const model::LevelInfo& level) {
    // A stored ActiveLevel marks an open battle, so this must run before the new one is saved
    // there, or the new battle itself would count as lost. Lose ignores its argument, so passing
    // the new level does no harm.
    if (ActiveCount() > 0) Lose(level);  // The battle before this one was left undecided.
    CountUp(_storage.StartedLevelsCount);
}

void BattleStatistics::Win(const model::LevelInfo& level) {
    if (auto* week = _eventMachine.TryGetRunner<BattleEventRunner>()) week->Win();
    CountUp(_storage.WonLevelsCount);
    ChangeWinChance(_botSettings.Get().WinRate.DeltaForWin);
    // Must follow the count of wins above, because GetBest is given a WinsCount that already
    // includes this win: 1 for the very first.
    RecordTime(level.time);
    CountUp(_storage.CurrentWinStreak);
    // Comes after the streak has grown: with a best of 4 and a streak going from 4 to 5, the best
    // becomes 5.
    RecordBestStreak();
    if (level.mistakesCount == 0) CountUp(_storage.PerfectWinsCount);
    Properties().Wins(WinsCount());
    Properties().LevelsFinished(FinishedCount(Key()));
    LevelCompleted.RaiseAll();
}

void BattleStatistics::Lose(const model::LevelInfo&) {
    if (auto* week = _eventMachine.TryGetRunner<BattleEventRunner>()) week->Lose();
    CountUp(_storage.LostLevelsCount);
    // Must come before the reset below, which would leave only 0 to compare.
    RecordBestStreak();
    _storage.CurrentWinStreak.SetValue(0);
    Properties().LevelsFinished(FinishedCount(Key()));
    ChangeWinChance(_botSettings.Get().WinRate.DeltaForLose);
}

void BattleStatistics::RecordTime(std::int64_t time) {
    using statistics::LevelTimesArray;
    // The list is stored as text, so it is read, extended and written back. The average comes from
    // that list, the best time from the stored best and the new time.
    const LevelTimesArray::Times times = LevelTimesArray::AddToList(_storage.LevelTimesArray.Value(), time);
    _storage.LevelTimesArray.SetValue(LevelTimesArray::ToString(times));
    _storage.AverageLevelTime.SetValue(LevelTimesArray::GetAverage(times));
    _storage.BestLevelTime.SetValue(LevelTimesArray::GetBest(WinsCount(), BestTime(), time));
}

void BattleStatistics::RecordBestStreak() {
    _storage.BestWinStreak.SetValue(std::max(BestStreak(), CurrentStreak(Key())));
}

void BattleStatistics::End(const BattleEventResult& result) {
    CountUp(_storage.CompletedCount);
    // `None` has no counter, and CountOf would throw for it.
    if (result.TrophyType != BattleTrophyType::None) CountUp(CountOf(result.TrophyType));
    _storage.BattleBestRecord.SetValue(std::max(Record(), result.WinsCount));
}

void BattleStatistics::Update() {
    Properties().Wins(WinsCount());
    Properties().LevelsFinished(FinishedCount(Key()));
    // This can write as well as report, since WinChance stores the start value when there is none
    // yet.
    Properties().WinChance(WinChance());
}

int BattleStatistics::TrophiesCount() const {
    // Summed in 64 bits, because three ints together can exceed the range of one.
    return engine::ToInt(std::int64_t{_storage.BronzeCount.Value()} + _storage.SilverCount +
                         _storage.GoldCount);
}

int BattleStatistics::TrophiesCount(BattleTrophyType trophy) const {
    if (trophy != BattleTrophyType::None) return CountOf(trophy);
    // For `None` this gives the weeks that ended without a trophy: 10 completed with 4 trophies
    // leave 6.
    return engine::ToInt(std::int64_t{_storage.CompletedCount.Value()} - TrophiesCount());
}

data::ValueData<int>& BattleStatistics::CountOf(BattleTrophyType trophy) const {
    if (trophy == BattleTrophyType::Bronze) return _storage.BronzeCount;
    if (trophy == BattleTrophyType::Silver) return _storage.SilverCount;
    if (trophy == BattleTrophyType::Gold) return _storage.GoldCount;
    throw std::out_of_range("trophy");
}

int BattleStatistics::WinChance() {
    const BattleWinRateSettings& rate = _botSettings.Get().WinRate;
    // The start value is fixed at the first call, so a later change of it in the settings does not
    // move this player. The clamp below shapes only the answer and leaves the stored number alone.
    if (!_storage.WinChance.HasValue()) _storage.WinChance.SetValue(rate.Start);
    return rate.Clamp(_storage.WinChance);
}

void BattleStatistics::SetWinChance(int percent) {
    _storage.WinChance.SetValue(_botSettings.Get().WinRate.Clamp(percent));
    Properties().WinChance(_storage.WinChance);
}

void BattleStatistics::ChangeWinChance(int delta) {
    // Works in 64 bits, so adding the delta cannot overflow, and leaves the clamping to
    // SetWinChance. A chance of 50 and a delta of -5 give 45, unless the limits forbid it.
    const std::int64_t chance =
        _storage.WinChance.HasValue() ? _storage.WinChance.Value() : _botSettings.Get().WinRate.Start;
    SetWinChance(engine::ToInt(chance + delta));
}

const BattlesUserProperty& BattleStatistics::Properties() const {
    return _analytics.GetEvent<BattlesUserProperty>();
}

}  // namespace battle
