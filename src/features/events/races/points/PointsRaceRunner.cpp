/*
 * Feeds a race with the player's points and with time, and in the variant with bots also moves the
 * bots. Init subscribes to the statistics and Dispose ends that, so the two belong together. With
 * bots, an update first books unexplained jumps of the date as absence, then sets the online
 * state, advances the clock and finally asks the source for bot points. A pause does the first two
 * steps at once.
 */
#include "features/events/races/points/PointsRaceRunner.h"

#include "core/lifecycle/LifecycleController.h"
#include "core/logging/ILoggerManager.h"
#include "core/time/TimeProvider.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/base/Clock.h"

namespace races {

namespace {

// In seconds. The two clocks always differ a little.
constexpr double LeastJump = 1;

}  // namespace

PointsRaceRunner::PointsRaceRunner(std::shared_ptr<IPointsRace> race,
                                   statistics::IStatisticsManager& statistics)
    : _race(std::move(race)), _generalStatistics(*statistics.Get<statistics::IGeneralStatistics>()) {}

void PointsRaceRunner::Init() {
    _generalStatistics.PointsChanged.Subscribe(this, &PointsRaceRunner::OnPointsChanged);
}

void PointsRaceRunner::Dispose() {
    _generalStatistics.PointsChanged.Unsubscribe(this);
    _race->Dispose();
}

void PointsRaceRunner::Update(engine::DateTime now) {
    if (!_race->IsCompleted()) _race->Clock().Update(now);
}

void PointsRaceRunner::OnPointsChanged(std::int64_t previous, std::int64_t current) {
    if (_race->IsCompleted()) return;
    // The event brings totals but the race takes a difference: a change from 120 to 150 adds 30.
    _race->AddPlayerPoints(current - previous);
    _race->RaisePointsChanged();
}

void PointsRaceWithBotsRunner::Init() {
    PointsRaceRunner::Init();
    _lifecycle.AddPauseListener(this);
}

void PointsRaceWithBotsRunner::Dispose() {
    PointsRaceRunner::Dispose();
    _lifecycle.RemovePauseListener(this);
}

void PointsRaceWithBotsRunner::Update(engine::DateTime now) {
    if (Race().IsCompleted()) return;
    // This compares the clock's last update with the new date, so it has to run before the clock
    // is advanced.
    CountJumpAsAway(now);
    // A stored clock is offline, so the first update counts the time for which the game was closed.
    ToggleOnline(now, _isOnline);
    PointsRaceRunner::Update(now);
    if (_botPointsSource->Update(Race())) Race().RaisePointsChanged();
}

void PointsRaceWithBotsRunner::OnAppPause(bool isPaused) {
    // Set before the early return, because on a return to the game the next update passes this
    // flag to the clock.
    _isOnline = !isPaused;
    // The next update counts the time away. Only the race knows whether it has ended meanwhile.
    if (_isOnline || Race().IsCompleted()) return;
    const engine::DateTime now = _timeProvider.Now();
    CountJumpAsAway(now);
    ToggleOnline(now, false);
    // The game may be closed now, and time that is not stored would count as absence.
    Race().RaisePointsChanged();
}

void PointsRaceWithBotsRunner::CountJumpAsAway(engine::DateTime now) {
    // Real time is stored even when the clock is offline, so the next call measures only from
    // here.
    const double before = std::exchange(_lastUpdate, engine::RealTime());
    PointsRacePresenceClock& clock = Race().Clock();
    if (!clock.IsOnline()) return;
    // With a last update at 12:00:00 and 5 seconds of real time since, 12:00:05 is expected. A
    // date of 13:00:05 is 3600 seconds ahead, so the clock goes offline as of 12:00:05. A date
    // that moves back gives a negative difference and changes nothing.
    const engine::DateTime expected = clock.LastUpdate()->AddSeconds(_lastUpdate - before);
    if ((now - expected).TotalSeconds() > LeastJump) clock.GoOffline(expected);
}

void PointsRaceWithBotsRunner::ToggleOnline(engine::DateTime now, bool isOnline) {
    if (Race().IsCompleted()) return;
    _isOnline = isOnline;
    PointsRacePresenceClock& clock = Race().Clock();
    if (clock.IsOnline() == isOnline) return;

    // Read before the toggle, so that the log can show the totals on both sides of it.
    const double online = clock.OnlineSeconds();
    const double offline = clock.OfflineSeconds();
    clock.ToggleOnline(now, isOnline);
    if (const auto log = _logger.CreateLog()) {
        log->WithTag("Bot")
            .Append(engine::FormatText("Changing online status to {0} at {1}", {isOnline, clock.Timestamp()}))
            .Append(engine::FormatText(" ({0}, {1} -> {2}, {3})",
                                       {online, offline, clock.OnlineSeconds(), clock.OfflineSeconds()}))
            .Log();
    }
}

}  // namespace races
