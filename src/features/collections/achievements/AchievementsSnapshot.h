#pragma once

#include "features/collections/achievements/saving/IAchievementsStorage.h"

namespace achievements {

// What a cloud snapshot, also that of another player, says about his achievements:
// `converter.Convert<std::optional<AchievementsSnapshot>>(snapshot)`. A text that cannot be read throws.
struct AchievementsSnapshot {
    AchievementsSaveState State;
};

// The Ids that a player shows on his profile. One that is no text in the snapshot is empty here.
struct FavoriteAchievementsSnapshot {
    std::vector<std::string> AchievementsIds;
};

}  // namespace achievements
