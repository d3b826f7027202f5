/*
 * Sends the totals of started and finished levels to analytics as user properties, once on
 * Initialize and again after each recorded win. The totals come from the statistics manager, which
 * looks through the aggregators first, so they cover all kinds of levels.
 */
#include "meta/statistics/LevelsCountAnalyticController.h"

#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "services/analytics/AnalyticEvent.h"

namespace statistics {
namespace {

class LevelsCountUserProperty : public analytics::AnalyticEvent {
protected:
    using AnalyticEvent::AnalyticEvent;
    void Send(const char* name, std::int64_t count) const {
        Report(analytics::UserPropertyData(name, count, false, analytics::AnalyticsType::AppMetric));
    }
};

class StartedLevelsCountUserProperty final : public LevelsCountUserProperty {
public:
    explicit StartedLevelsCountUserProperty(analytics::IAnalyticsManager& analyticsManager)
        : LevelsCountUserProperty(analyticsManager) {}
    // Hides the two-argument Send of the base, so the call must name the base class.
    void Send(std::int64_t count) const { LevelsCountUserProperty::Send("started_levels_count", count); }
};

class FinishedLevelsCountUserProperty final : public LevelsCountUserProperty {
public:
    explicit FinishedLevelsCountUserProperty(analytics::IAnalyticsManager& analyticsManager)
        : LevelsCountUserProperty(analyticsManager) {}
    void Send(std::int64_t count) const { LevelsCountUserProperty::Send("finished_levels_count", count); }
};

}  // namespace

// The answer of Get is dereferenced at once, so a provider of ILevelStatistics must be bound
// before this is created.
LevelsCountAnalyticController::LevelsCountAnalyticController(analytics::AnalyticEvents& analytics,
                                                             IStatisticsManager& statistics)
    : _analytics(analytics), _totals(*statistics.Get<ILevelStatistics>()) {
    _totals.LevelCompleted.Subscribe(this, &LevelsCountAnalyticController::SendCounts);
}

// A level that was started but not won shows up only with the next win or the next Initialize.
void LevelsCountAnalyticController::SendCounts() {
    _analytics.GetEvent<StartedLevelsCountUserProperty>().Send(_totals.StartedCount());
    _analytics.GetEvent<FinishedLevelsCountUserProperty>().Send(_totals.FinishedCount());
}

}  // namespace statistics
