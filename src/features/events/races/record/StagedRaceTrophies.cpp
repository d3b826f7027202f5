/*
 * Answers how many trophies a player has in one race, and lists the player's own. Own counts come
 * from the statistics but the lists come from the saved races, so the two match only while both
 * are kept in step. For another player, Init fills the counts from a snapshot, and until then, or
 * after Clear, they are zero.
 */
#include "features/events/races/record/StagedRaceTrophies.h"

#include "engine/base/Log.h"

namespace races {

std::vector<StagedRaceEventSave> StagedRaceTrophyProvider::RacesWithTrophy() const {
    // With the counters at zero the history is not even read, so the counters must be set before a
    // list can show anything.
    if (GetTrophiesCount() == 0) return {};
    std::vector<StagedRaceEventSave> saves = _history.GetSaves();
    // Races without a trophy are in the history too. They are dropped from this local copy only.
    std::erase_if(saves, [](const auto& save) { return save.Trophy() == RaceTrophyType::None; });
    return saves;
}

std::vector<StagedRaceTrophy> StagedRaceTrophyProvider::GetTypedTrophies() const {
    std::vector<StagedRaceTrophy> won;
    for (const auto& save : RacesWithTrophy()) won.emplace_back(save.StartDay(), save.Trophy());
    return won;
}

trophies::TrophyList StagedRaceTrophyProvider::GetTrophies() const {
    trophies::TrophyList won;
    for (const auto& save : RacesWithTrophy())
        won.push_back(std::make_shared<StagedRaceTrophy>(save.EndDay(), save.Trophy()));
    return won;
}

int StagedRaceTrophyProvider::GetTrophiesCountByType(RaceTrophyType trophyType) const {
    switch (trophyType) {
        case RaceTrophyType::Bronze:
            return _statistics.BronzeTrophiesCount();
        case RaceTrophyType::Silver:
            return _statistics.SilverTrophiesCount();
        case RaceTrophyType::Gold:
            return _statistics.GoldenTrophiesCount();
        // None and unknown values give 0 here, whereas the provider for other players throws for
        // unknown ones.
        default:
            return 0;
    }
}

void RemoteUserStagedRaceTrophyAmountProvider::Init(const data::Snapshot& snapshot) {
    // Drops the counts of the profile visited before. If the conversion then throws, the
    // assignment never happens and the counts stay zero instead of showing somebody else's
    // trophies.
    Clear();
    try {
        _counts = _converter.Convert<StagedRaceTrophiesSnapshot>(snapshot, _eventName);
    } catch (const std::exception&) {
        engine::LogException(std::current_exception(),
                             "another player's trophies of " + _eventName + " are damaged");
    }
}

bool RemoteUserStagedRaceTrophyAmountProvider::HasTrophies() const {
    return _counts.GoldenTrophiesCount > 0 || _counts.SilverTrophiesCount > 0 ||
           _counts.BronzeTrophiesCount > 0;
}

int RemoteUserStagedRaceTrophyAmountProvider::GetTrophiesCountByType(RaceTrophyType trophyType) const {
    switch (trophyType) {
        case RaceTrophyType::None:
            return 0;
        case RaceTrophyType::Bronze:
            return _counts.BronzeTrophiesCount;
        case RaceTrophyType::Silver:
            return _counts.SilverTrophiesCount;
        case RaceTrophyType::Gold:
            return _counts.GoldenTrophiesCount;
    }
    // The switch has no default, so a compiler can warn when a new trophy type is not handled.
    // Only values without a case get here.
    throw std::out_of_range("trophyType");
}

}  // namespace races
