/*
 * Keeps the time of a race as a list of signed stretches that updates extend, with running sums
 * beside it.
 */
#include "features/events/races/points/PointsRaceClock.h"

#include <cmath>

namespace races {

PointsRacePresenceClock::PointsRacePresenceClock(std::vector<double> segments,
                                                 std::optional<engine::DateTime> lastUpdate)
    : _segments(std::move(segments)), _lastUpdate(lastUpdate) {
    for (const double segment : _segments)
        (segment > 0 ? _onlineSeconds : _offlineSeconds) += std::abs(segment);
    // `AddOnline` and `AddOffline` use `back()`, which needs an element.
    if (_segments.empty()) _segments.push_back(0);
}

void PointsRacePresenceClock::Update(engine::DateTime now) {
    const double delta = _lastUpdate ? (now - *_lastUpdate).TotalSeconds() : 0;
    if (delta > 0) _isOnline ? AddOnline(delta) : AddOffline(delta);
    // Also set when the date went back, so that counting goes on from the earlier date.
    _lastUpdate = now;
}

void PointsRacePresenceClock::ToggleOnline(engine::DateTime now, bool isOnline) {
    if (_isOnline == isOnline) return;
    // The time so far belongs to the old state, so it is added before the switch.
    Update(now);
    _isOnline = isOnline;
}

void PointsRacePresenceClock::AddOnline(double delta) {
    _onlineSeconds += delta;
    if (_segments.back() < 0) _segments.push_back(0);
    _segments.back() += delta;
}

void PointsRacePresenceClock::AddOffline(double delta) {
    _offlineSeconds += delta;
    if (_segments.back() > 0) _segments.push_back(0);
    _segments.back() -= delta;
}

// With segments {10, -20, 5} and scale 0.5, time 15 passes the first 10 and lies 5 into an absence
// of virtual length 10: 10 + 20 * 5 / 10 = 20.
double PointsRacePresenceClock::VirtualToNeutral(double time, double offlineScale) const {
    double sum = 0;
    for (const double segment : _segments) {
        const double neutralLength = std::abs(segment);
        const double virtualLength = segment > 0 ? segment : -segment * offlineScale;
        if (time < virtualLength)
            return sum + neutralLength * (virtualLength == 0 ? 1 : time / virtualLength);
        sum += neutralLength;
        time -= virtualLength;
    }
    return sum;
}

}  // namespace races
