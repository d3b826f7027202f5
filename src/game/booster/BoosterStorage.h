#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"

namespace game {

class BoosterStorage final : public data::ISaveSource {
public:
    explicit BoosterStorage(data::IStorage& storage)
        : Unlocked(storage, "booster_unlocked_db"),
          ActivatedCount(storage, "booster_activated_count_db"),
          ProgressionModifierApplied(storage, "progression_modifier_booster_applied_db") {}

    data::ValueData<bool> Unlocked;
    data::ValueData<int> ActivatedCount;  // left over from versions in which boosters ended and began anew
    data::ValueData<bool> ProgressionModifierApplied;
};

}  // namespace game
