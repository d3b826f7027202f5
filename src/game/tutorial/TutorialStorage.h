#pragma once

#include "data/storage/EnumContainer.h"
#include "data/storage/IDatabase.h"
#include "game/tutorial/TutorialState.h"

namespace game {

// How far the player has come in the tutorial.
class TutorialStorage final : public data::ISaveSource {
public:
    explicit TutorialStorage(data::IStorage& storage)
        : StateAsInt(storage, "tutorial_level_state"),
          CanSkip(storage, "tutorial_can_skip"),
          CurrentStepName(storage, "tutorial_current_step_name"),
          CurrentStepNumber(storage, "tutorial_current_step_number", -1) {}

    data::ValueData<int> StateAsInt;
    data::FuncValueContainer<TutorialState> State =
        data::EnumContainer<TutorialState>("TutorialStorage.State", StateAsInt);
    // This is true once the mandatory part of the tutorial is done.
    data::ValueData<bool> CanSkip;
    // The step that was begun and neither completed nor skipped.
    data::ValueData<std::string> CurrentStepName;
    data::ValueData<int> CurrentStepNumber;
};

}  // namespace game
