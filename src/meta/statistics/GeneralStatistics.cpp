/*
 * Serves points and the player's age in the game from StatisticsStorage and the clock, and passes
 * on a change of the stored points as PointsChanged.
 */
#include "meta/statistics/GeneralStatistics.h"

#include "core/time/TimeProvider.h"
#include "data/statistics/StatisticsStorage.h"

namespace statistics {

using namespace engine;

GeneralStatistics::GeneralStatistics(data::IDatabase& database, const core::ITimeProvider& timeProvider)
    : _storage(database.Get<StatisticsStorage>()), _timeProvider(timeProvider) {
    _storage.Points.Changed.Subscribe(
        this, [this](std::int64_t old, std::int64_t now) { PointsChanged.RaiseAll(old, now); });
}

std::int64_t GeneralStatistics::Points() const {
    return _storage.Points;
}

std::int64_t GeneralStatistics::AddPoints(std::int64_t delta) {
    _storage.Points.SetValue(Points() + delta);
    return Points();
}

int GeneralStatistics::DaysSinceInstall() const {
    // Counts calendar days from 1: if the first session was at 23:00 and it is now 01:00 on the
    // next day, 25 hours have passed since the first midnight, so 1 + 1 = 2. A clock set back
    // gives no less than 0.
    return std::max(0, (_timeProvider.Now() - _storage.FirstSession.Value().Date()).Days() + 1);
}

TimeSpan GeneralStatistics::TimeSinceInstall() const {
    return std::max(TimeSpan(), _timeProvider.Now() - _storage.FirstSession);
}

}  // namespace statistics
