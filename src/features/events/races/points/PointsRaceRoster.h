#pragma once

#include "features/events/races/points/PointRacers.h"

namespace races {

struct RosterEntry {
    std::string ID;
    int Place = 0;  // 1 for the leader
    int Points = 0;

    static void Fields(auto& f) {
        f("ID", &RosterEntry::ID);
        f("Place", &RosterEntry::Place);
        f("Points", &RosterEntry::Points);
    }
};

// The standings of one moment: more points first, and of equal ones those that were reached earlier.
struct PointsRaceRoster {
    static void Fields(auto& f) { f("Roster", &PointsRaceRoster::Roster); }

    PointsRaceRoster() = default;
    explicit PointsRaceRoster(const Racers& racers);
    // Makes a roster that holds only the entry of the player.
    PointsRaceRoster(const Racers& racers, const IPlayerPointRacer& player);

    const RosterEntry* TryGetEntry(std::string_view id) const;
    // Returns whether there was such an entry.
    bool Remove(std::string_view id);

    std::vector<RosterEntry> Roster;
};

}  // namespace races
