/*
 * Follows a level from `Start` to `Win` or `Lose` and keeps the counts in the storage of the set.
 * `HasStartedLevel` links the calls: if it is still set at the next `Start`, the earlier level is
 * counted as lost first. A win raises `LevelCompleted`, which the constructor passes on to the
 * events of the set. The count of the day has no timer of its own; it is reset when it is next
 * read or changed on another date.
 */
#include "meta/levelsets/progress/LevelSetStatistics.h"

#include <algorithm>

#include "core/time/TimeProvider.h"
#include "core/time/TimerManager.h"
#include "data/statistics/LevelTimesArray.h"
#include "data/storage/CountUp.h"
#include "engine/base/Numbers.h"
#include "model/LevelInfo.h"

namespace levelsets {

using statistics::LevelTimesArray;

LevelSetStatistics::LevelSetStatistics(LevelSetEvents& events, data::IDatabase& database,
                                       core::ITimerManager& timers, core::ITimeProvider& time,
                                       data::IConfigProvider<LevelSetsSettings>& settings)
    : _id(events.ID()),
      _storage(database.Get<LevelSetsStorage>().GetFor(_id)),
      _timers(timers),
      _time(time),
      _settings(settings) {
    LevelCompleted.Subscribe(this, [&events] { events.RaiseLevelCompleted(); });
}

// A level in progress lowers the result: 2 wins with a third level begun give 66.7, rounded to 67.
int LevelSetStatistics::WinPercentage() const {
    const auto started = static_cast<double>(_storage.StartedCount.Value());
    if (started == 0) return 0;
    return engine::ToInt(engine::AddHalfAndTruncate(static_cast<double>(FinishedCount()) / started * 100));
}

std::int64_t LevelSetStatistics::AverageTime(const Key&) const {
    return engine::AddHalfAndTruncate(_storage.AverageLevelTime);
}

void LevelSetStatistics::Start(const model::LevelInfo& level) {
    if (_storage.HasStartedLevel.Value()) Lose(level);
    _storage.HasStartedLevel.SetValue(true);
    // Set from the wins, not counted up, so retries of a level leave it alone: after 7 wins it is
    // 8 however often level 8 is begun, while `AttemptsCount` grows each time.
    _storage.StartedCount.SetValue(FinishedCount() + 1);
    CountUp(_storage.AttemptsCount);
    ChangeStartedTodayCount(1);
}

void LevelSetStatistics::Win(const model::LevelInfo& level) {
    _storage.HasStartedLevel.SetValue(false);
    CountUp(_storage.FinishedCount);
    // The cloud may have replaced the record since the level was begun.
    _storage.StartedCount.SetValue(std::max(_storage.StartedCount.Value(), FinishedCount()));

    const LevelTimesArray::Times times = LevelTimesArray::AddToList(_storage.LevelTimes.Value(), level.time);
    _storage.LevelTimes.SetValue(LevelTimesArray::ToString(times));
    _storage.AverageLevelTime.SetValue(static_cast<double>(LevelTimesArray::GetAverage(times)));
    // `FinishedCount()` already includes this win.
    _storage.BestLevelTime.SetValue(LevelTimesArray::GetBest(FinishedCount(), BestTime(), level.time));

    SetCurrentStreak(_storage.CurrentWinStreak + 1);
    if (level.mistakesCount == 0) CountUp(_storage.PerfectWinsCount);
    // Comes last, so that listeners find every value up to date.
    LevelCompleted.RaiseAll();
}

// A lost level gives its free play back.
void LevelSetStatistics::Lose(const model::LevelInfo&) {
    _storage.HasStartedLevel.SetValue(false);
    _storage.StartedCount.SetValue(FinishedCount());
    SetCurrentStreak(0);
    ChangeStartedTodayCount(-1);
}

void LevelSetStatistics::SetCurrentStreak(std::int64_t streak) {
    // The old streak is compared as well, since a restored record may hold one above its best.
    _storage.BestWinStreak.SetValue(std::max({BestStreak(), _storage.CurrentWinStreak.Value(), streak}));
    _storage.CurrentWinStreak.SetValue(streak);
}

void LevelSetStatistics::UpdateStartedTodayCount() {
    const engine::DateTime now = _time.Now();
    if (_storage.Date.Value().Date() == now.Date()) return;
    _storage.StartedTodayCount.SetValue(0);
    _storage.Date.SetValue(now);
}

int LevelSetStatistics::StartedTodayCount() {
    UpdateStartedTodayCount();
    return _storage.StartedTodayCount;
}

void LevelSetStatistics::ChangeStartedTodayCount(std::int64_t by) {
    // The getter starts a new day first. A level begun yesterday and lost today would give -1,
    // hence the lower limit of 0.
    _storage.StartedTodayCount.SetValue(std::max(engine::ToInt(StartedTodayCount() + by), 0));
}

bool LevelSetStatistics::HasFreeLevels() {
    const int free = _settings.Get().FreeLevelsPerDay;
    // A negative setting means no limit and 0 means no free levels. With 3, the third start of the
    // day uses up the last one.
    return free < 0 || (free > 0 && StartedTodayCount() < free);
}

std::shared_ptr<core::ITimer> LevelSetStatistics::GetResetTimer() {
    // Ends at the next midnight, when the date changes and the count starts again.
    return _timers.PlayTimer("end_of_day", _time.Now().Date().AddDays(1));
}

void LevelSetStatistics::SetFinishedCount(std::int64_t count) {
    for (auto* value : {&_storage.StartedCount, &_storage.FinishedCount, &_storage.AttemptsCount,
                        &_storage.PerfectWinsCount, &_storage.BestWinStreak, &_storage.CurrentWinStreak}) {
        // Wins, perfect wins and streaks all become equal; times and today's count stay as they
        // are.
        value->SetValue(count);
    }
    LevelCompleted.RaiseAll();
}

}  // namespace levelsets
