/*
 * Adds to the player's score, keeping the points that count for the race between 0 and its target,
 * and the total merely from falling below 0.
 */
#include "features/events/races/points/PointRacers.h"

#include <algorithm>
#include <stdexcept>

namespace races {

void PlayerPointRacer::AddPoints(std::int64_t deltaPoints, std::int64_t maxPoints, double timestamp) {
    if (maxPoints < 0) throw std::invalid_argument("the target of a race cannot be negative");
    _earnedPoints = std::clamp<std::int64_t>(_earnedPoints + deltaPoints, 0, maxPoints);
    _totalEarnedPoints = std::max<std::int64_t>(_totalEarnedPoints + deltaPoints, 0);
    _timestamp = timestamp;
}

}  // namespace races
