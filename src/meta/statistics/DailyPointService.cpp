/*
 * Measures the points won in a day as the difference between the current total and the total
 * stored when the day began. A change of day sends the difference and then starts a new day,
 * whether it happens while the game runs or is noticed at startup.
 */
#include "meta/statistics/DailyPointService.h"

#include "core/time/TimeProvider.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "services/analytics/AnalyticEvent.h"

namespace statistics {
namespace {

class DailyPointsEvent final : public analytics::AnalyticEvent {
public:
    explicit DailyPointsEvent(analytics::IAnalyticsManager& analyticsManager)
        : AnalyticEvent(analyticsManager) {}

    void Send(std::int64_t points, std::int64_t totalPoints) const {
        Report(analytics::EventData("points_prev_day", analytics::AnalyticsType::AppMetric)
                   .Add("points", points)
                   .Add("total", totalPoints));
    }
};

}  // namespace

DailyPointService::DailyPointService(core::ITimeProvider& timeProvider, IStatisticsManager& statistics,
                                     data::IDatabase& database, analytics::AnalyticEvents& analytics)
    : _timeProvider(timeProvider),
      _statistics(*statistics.Get<IGeneralStatistics>()),
      _storage(database.Get<DailyPointStorage>()),
      _analytics(analytics) {
    timeProvider.DayPassed.Subscribe(this, &DailyPointService::OnDayPassed);
}

void DailyPointService::Initialize() {
    // The first run has no starting total, so one is taken now. This also sets today's date, so
    // the next check reports nothing.
    if (!_storage.StartDayPoints.HasValue()) ResetPoints();
    // Days missed while the game was closed are reported together, as one event.
    if (_storage.CurrentDate.Value().Date() != _timeProvider.Now().Date()) OnDayPassed();
}

void DailyPointService::OnDayPassed() {
    const std::int64_t total = _statistics.Points();
    const std::int64_t earned = total - _storage.StartDayPoints;
    // A start of 1200 and a total of 1500 send 300 and 1500. A day without gain, or with a lower
    // total, sends nothing.
    if (earned > 0) _analytics.GetEvent<DailyPointsEvent>().Send(earned, total);
    ResetPoints();
}

void DailyPointService::ResetPoints() {
    _storage.CurrentDate.SetValue(_timeProvider.Now().Date());
    _storage.StartDayPoints.SetValue(_statistics.Points());
}

}  // namespace statistics
