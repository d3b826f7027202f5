#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/IStorage.h"
#include "data/storage/ValueData.h"

namespace collections {

class AchievementsStorage final : public data::ISaveSource {
public:
    explicit AchievementsStorage(data::IStorage& storage)
        : ShowNewAchievements(storage, "achievements_show_new_achievements", true) {}

    data::ValueData<bool> ShowNewAchievements;  // the player is still to hear of them after an update
};

}  // namespace collections
