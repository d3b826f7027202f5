/*
 * Ranks racers into standings, and finds or removes entries by ID. Both public constructors go
 * through one ranking helper, so a roster made for a single player shows the same place as the
 * full one. Removal does not renumber the entries that stay.
 */
#include "features/events/races/points/PointsRaceRoster.h"

#include <algorithm>

#include "engine/base/Numbers.h"

namespace races {

namespace {

PointsRaceRoster Rank(Racers racers, const IPointRacer* only) {
    // Negated points come first, then the timestamp: 50 points at 10:00 lead 50 at 10:05, and both
    // lead 40. Full ties keep their incoming order.
    std::ranges::stable_sort(
        racers, {}, [](const auto& racer) { return std::pair(-racer->EarnedPoints(), racer->Timestamp()); });
    PointsRaceRoster standings;
    int place = 0;
    for (const auto& racer : racers) {
        ++place;
        // The place is counted before this check, so a lone entry keeps its rank among all racers.
        if (only && racer.get() != only) continue;
        standings.Roster.push_back({std::string(racer->ID()), place, engine::ToInt(racer->EarnedPoints())});
    }
    return standings;
}

}  // namespace

PointsRaceRoster::PointsRaceRoster(const Racers& racers) : PointsRaceRoster(Rank(racers, nullptr)) {}

PointsRaceRoster::PointsRaceRoster(const Racers& racers, const IPlayerPointRacer& player)
    : PointsRaceRoster(Rank(racers, &player)) {}

const RosterEntry* PointsRaceRoster::TryGetEntry(std::string_view id) const {
    const auto found = std::ranges::find(Roster, id, &RosterEntry::ID);
    return found == Roster.end() ? nullptr : &*found;
}

bool PointsRaceRoster::Remove(std::string_view id) {
    const auto found = std::ranges::find(Roster, id, &RosterEntry::ID);
    if (found == Roster.end()) return false;
    Roster.erase(found);
    return true;
}

}  // namespace races
