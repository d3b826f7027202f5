#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/IStorage.h"
#include "data/storage/ValueData.h"

namespace battle {

// What battles remember.
class BattleStorage final : public data::ISaveSource {
public:
    explicit BattleStorage(data::IStorage& storage) : TutorialShown(storage, "battle_tutorial_shown") {}

    data::ValueData<bool> TutorialShown;
};

}  // namespace battle
