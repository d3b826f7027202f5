#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"

namespace game {

// How far the player has come in the tutorial.
class TutorialStorage final : public data::ISaveSource {
public:
    explicit TutorialStorage(data::IStorage& storage)
        : CurrentStepNumber(storage, "tutorial_current_step_number", -1),
          CurrentStepName(storage, "tutorial_current_step_name") {}

    // The step that was begun and neither completed nor skipped.
    data::ValueData<int> CurrentStepNumber;
    data::ValueData<std::string> CurrentStepName;
};

}  // namespace game
