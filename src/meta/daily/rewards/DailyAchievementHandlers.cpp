/*
 * Feeds two achievements that are driven by a count, each calling Recount when its source changes.
 * The first reads its total from the daily statistics. The second keeps its own State with the
 * achievement, adds each change of the points total to it and starts again from 0 when the date
 * changes.
 */
#include "meta/daily/rewards/DailyAchievementHandlers.h"

#include <algorithm>

#include "core/time/TimeProvider.h"
#include "data/statistics/StatisticsStorage.h"
#include "features/collections/achievements/saving/IAchievementsSerializer.h"
#include "meta/daily/IDailyStatistics.h"

namespace daily {

DailySudokuAchievementHandler::DailySudokuAchievementHandler(statistics::IStatisticsManager& statistics,
                                                             const core::ITimeProvider& time)
    : CountingAchievementHandler({"daily_sudoku", {10, 20, 50, 100, 200}}, time), _statistics(statistics) {}

std::int64_t DailySudokuAchievementHandler::Count() const {
    return _statistics.Get<IDailyStatistics>()->FinishedCount();
}

// The event comes from the general level statistics. Count reads the daily total afresh instead of
// adding one, so a level of another kind does not raise it.
void DailySudokuAchievementHandler::Listen(engine::Owner* listener) {
    _statistics.Get<statistics::ILevelStatistics>()->LevelCompleted.Subscribe(listener,
                                                                              [this] { Recount(); });
}

DailyRecordAchievementHandler::DailyRecordAchievementHandler(
    core::ITimeProvider& time, achievements::IAchievementsSerializer& serializer, data::IDatabase& database)
    : CountingAchievementHandler({"daily_record", {300, 500, 1000, 2000, 3000}}, time),
      _time(time),
      _storage(database.Get<statistics::StatisticsStorage>()) {
    serializer.RegisterStateType<State>("daily_record");
}

void DailyRecordAchievementHandler::Listen(engine::Owner* listener) {
    _storage.Points.Changed.Subscribe(listener, [this](std::int64_t previous, std::int64_t current) {
        OnPointsChanged(previous, current);
    });
    _time.DayPassed.Subscribe(listener, [this] { UpdateDate(); });
}

void DailyRecordAchievementHandler::UpdateDate() {
    State& today = Today();
    const engine::DateTime now = _time.Now();
    // Only the dates are compared, so a second call on the same day keeps the points. Another
    // date, even an earlier one, starts from 0, and so does a stored number that IsCount rejects.
    if (today.Date.Date() == now.Date() && data::StoredCounts::IsCount(today.Points)) return;
    today.Date = now;
    today.Points = 0;
    if (auto* progress = GetAchievement()->GetComponent<achievements::ProgressAchievementState>()) {
        progress->CurrentProgress = 0;
    }
    Manager().Save(*GetAchievement());
}

// Points that are spent lower the count of the day.
void DailyRecordAchievementHandler::OnPointsChanged(std::int64_t previous, std::int64_t current) {
    if (_isRestoring || !data::StoredCounts::IsCount(current)) return;
    // With 40 points today, a total that falls from 100 to 70 leaves 10; a fall from 100 to 50
    // would give -10 and is held at 0.
    Today().Points = std::max<std::int64_t>(Today().Points + current - previous, 0);
    Recount();
}

}  // namespace daily
