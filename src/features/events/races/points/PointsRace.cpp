/*
 * Holds the state of one race: it stamps the player's points with the clock's current second and
 * announces the end.
 */
#include "features/events/races/points/PointsRace.h"

namespace races {

namespace {

IPlayerPointRacer& FindPlayer(const Racers& racers) {
    for (const auto& racer : racers) {
        if (auto* player = dynamic_cast<IPlayerPointRacer*>(racer.get())) return *player;
    }
    throw std::invalid_argument("No player racer provided");
}

}  // namespace

// The player is looked up in the `_racers` member, since the parameter is already moved from;
// `_racers` must therefore stay declared before `_player`.
PointsRace::PointsRace(PointsRaceRules rules, races::Racers racers, std::unique_ptr<IPointsRaceClock> clock)
    : _rules(std::move(rules)),
      _racers(std::move(racers)),
      _player(FindPlayer(_racers)),
      _clock(std::move(clock)) {}

void PointsRace::AddPlayerPoints(std::int64_t points) {
    const double timestamp = _clock->Timestamp();
    const auto* target = _rules.TryGetRule<MaxPointsRule>();
    target ? _player.AddPoints(points, target->MaxPoints, timestamp) : _player.AddPoints(points, timestamp);
}

void PointsRace::Complete() {
    // Set first, so that subscribers find the race completed.
    _isCompleted = true;
    Completed.RaiseAll();
}

void PointsRace::Dispose() {
    PointsChanged.Clear();
    Completed.Clear();
}

}  // namespace races
