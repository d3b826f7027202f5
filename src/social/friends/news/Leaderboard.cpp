/*
 * Compares an older board with a newer one to tell which friends overtook the player and where
 * they stood before. Both answers build on one helper that collects the friends ahead of him. The
 * loops stop early, so both boards must be sorted with the most points first.
 */
#include "social/friends/news/Leaderboard.h"

namespace social {

namespace {

// Only friends who are also in `known` count.
std::set<std::string> GetAllIDsBetterThanPlayer(const Leaderboard& board, const Leaderboard& known) {
    std::set<std::string> allowed;
    for (const Leaderboard::Entry& entry : known.Entries) allowed.insert(entry.SocialID);
    std::set<std::string> ahead;
    for (const Leaderboard::Entry& entry : board.Entries) {
        if (!allowed.contains(entry.SocialID)) continue;
        // A tie is not ahead: against 100 points, entries of 120, 100 and 90 yield only the first.
        if (entry.Points <= board.PlayerPoints) break;
        ahead.insert(entry.SocialID);
    }
    return ahead;
}

}  // namespace

std::set<std::string> GetAllChanged(const Leaderboard& cached, const Leaderboard& current) {
    std::set<std::string> changed = GetAllIDsBetterThanPlayer(current, cached);
    for (const std::string& id : GetAllIDsBetterThanPlayer(cached, cached)) changed.erase(id);
    return changed;
}

FriendPlaces GetPreviousPlacesFor(const Leaderboard& cached, const Leaderboard& current) {
    const std::set<std::string> ahead = GetAllIDsBetterThanPlayer(current, cached);
    FriendPlaces places;
    for (std::size_t index = cached.Entries.size(); index-- > 0;) {
        const Leaderboard::Entry& entry = cached.Entries[index];
        if (entry.Points >= cached.PlayerPoints) break;
        // The player's own row stood above this one.
        if (ahead.contains(entry.SocialID)) places[entry.SocialID] = static_cast<int>(index) + 2;
    }
    return places;
}

}  // namespace social
