/*
 * Turns the start, win and loss of daily levels into stored counts, streaks and times. A win first
 * marks its day through the manager, then updates the numbers, and raises LevelCompleted last so
 * that listeners see the finished state.
 */
#include "meta/daily/DailyStatistics.h"

#include <algorithm>

#include "data/levels/IDailyManager.h"
#include "data/statistics/LevelTimesArray.h"
#include "data/storage/CountUp.h"
#include "engine/base/DateTimeExtensions.h"
#include "game/level/DailyLevelComponent.h"
#include "meta/daily/DailyInfo.h"

namespace daily {

using statistics::LevelTimesArray;

void DailyStatistics::Start(const model::LevelInfo& level) {
    if (game::IsDaily(level)) SetActiveCount(_storage.ActiveLevelsCount + 1);
}

void DailyStatistics::Win(const model::LevelInfo& level) {
    if (!game::IsDaily(level)) return;
    // A puzzle that an old release saved without its day has no place in the calendar.
    const std::int64_t day = game::GetDay(level);
    if (day >= 0) _manager->SetDayCompleted(day, true);

    EndActiveLevel();
    SetFinishedCount(FinishedCount() + 1);
    // The finished count must already include this win, because RecordTime passes it on when it
    // works out the best time.
    RecordTime(level.time);
    _storage.CurrentWinStreak.SetValue(CurrentStreak() + 1);
    // Reads the streak just raised: with current and best both at 4, the win makes current 5 and
    // best follows to 5.
    _storage.BestWinStreak.SetValue(std::max(BestStreak(), CurrentStreak()));
    if (level.mistakesCount == 0) CountUp(_storage.PerfectWinsCount);
    // The day was marked above, so a month whose last open day this was already reads as completed
    // here.
    if (day >= 0 && GetMonthInfo(engine::ToDateTimeFromGlobalDay(day)).IsCompleted()) {
        SetCompletedMonths(GetCompletedMonths() + 1);
    }
    LevelCompleted.RaiseAll();
}

void DailyStatistics::Lose(const model::LevelInfo&) {
    EndActiveLevel();
    _storage.CurrentWinStreak.SetValue(0);
}

// A recount may have missed the level, for example while its defeat was on the screen.
void DailyStatistics::EndActiveLevel() {
    // The floor keeps the count from going negative: 0 active levels stay 0, not -1.
    SetActiveCount(std::max<std::int64_t>(_storage.ActiveLevelsCount - 1, 0));
}

void DailyStatistics::RecordTime(std::int64_t time) {
    const LevelTimesArray::Times times = LevelTimesArray::AddToList(_storage.LevelTimesArray.Value(), time);
    _storage.LevelTimesArray.SetValue(LevelTimesArray::ToString(times));
    _storage.AverageLevelTime.SetValue(LevelTimesArray::GetAverage(times));
    _storage.BestLevelTime.SetValue(LevelTimesArray::GetBest(FinishedCount(), BestTime(), time));
}

void DailyStatistics::SetStats(std::int64_t value) {
    // The recorded times and the number of completed months keep their values.
    SetActiveCount(0);
    SetFinishedCount(value);
    _storage.BestWinStreak.SetValue(value);
    _storage.CurrentWinStreak.SetValue(value);
    _storage.PerfectWinsCount.SetValue(value);
    LevelCompleted.RaiseAll();
}

data::InfoMonth DailyStatistics::GetMonthInfo(const engine::DateTime& date) const {
    return _info.GetMonth(date);
}

}  // namespace daily
