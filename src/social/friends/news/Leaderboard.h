#pragma once

#include <cstdint>
#include <map>
#include <set>
#include <string>
#include <vector>

namespace social {

// The points of the player and of his friends at one moment.
struct Leaderboard {
    struct Entry {
        std::string SocialID;
        std::int64_t Points = 0;

        static void Fields(auto& f) {
            f("_socialID", &Entry::SocialID);
            f("_points", &Entry::Points);
        }
    };

    std::int64_t PlayerPoints = 0;
    std::vector<Entry> Entries;  // the most points first

    static void Fields(auto& f) {
        f("_playerPoints", &Leaderboard::PlayerPoints);
        f("_entries", &Leaderboard::Entries);
    }
};

// Places, counted from 1 and with the player's own, by the friends' codes.
using FriendPlaces = std::map<std::string, int>;

// Returns the friends who have passed the player. A friend who is new in the list does not count.
std::set<std::string> GetAllChanged(const Leaderboard& cached, const Leaderboard& current);
// Returns the previous places of the friends who were behind the player and are now ahead.
FriendPlaces GetPreviousPlacesFor(const Leaderboard& cached, const Leaderboard& current);

}  // namespace social
