/*
 * Answers how many trophies a profile has from two sources: the player's own statistics, read at
 * each call, and counts converted once from another player's snapshot.
 */
#include "features/battle/trophies/BattleTrophyAmountProviders.h"

#include "engine/base/Log.h"
#include "features/battle/trophies/BattleTrophyProvider.h"

namespace battle {

bool PlayerBattleTrophyAmountProvider::HasTrophies() const {
    return _trophies.GetTrophiesCount() > 0;
}

int PlayerBattleTrophyAmountProvider::GetTrophiesCountByType(BattleTrophyType trophy) const {
    return _trophies.GetTrophiesCount(trophy);
}

void RemoteUserBattleTrophyAmountProvider::Init(const data::Snapshot& snapshot) {
    // Comes first because the conversion may throw: the counts of the profile visited before would
    // then remain on show.
    Clear();
    try {
        _counts = _converter.Convert(snapshot);
    } catch (const std::exception& error) {
        engine::LogException(error, "the battle trophies of another player cannot be read");
    }
}

int RemoteUserBattleTrophyAmountProvider::GetTrophiesCountByType(BattleTrophyType trophy) const {
    if (trophy == BattleTrophyType::Bronze) return _counts.Bronze;
    if (trophy == BattleTrophyType::Silver) return _counts.Silver;
    // A type other than these three, such as None, counts as 0.
    return trophy == BattleTrophyType::Gold ? _counts.Gold : 0;
}

}  // namespace battle
