/*
 * Keeps two integers in the storage and shows each as an enum through a container built over it.
 */
#pragma once

#include "data/settings/SkillLevel.h"
#include "data/storage/EnumContainer.h"
#include "data/storage/IDatabase.h"

namespace data {

// The numbers -1 to 2 are what is stored, so a new state belongs at the end.
enum class SkillCheckState { Skipped = -1, None, Started, Completed };

// Stores whether a new player was asked about his skill, and his answer.
class SkillCheckStorage final : public ISaveSource {
public:
    explicit SkillCheckStorage(IStorage& storage)
        : StateAsInt(storage, "skill_check_state"), SelectedLevelAsInt(storage, "selected_skill_level") {}

    ValueData<int> StateAsInt;
    ValueData<int> SelectedLevelAsInt;
    // Members are initialized in order of declaration, so the integers must stay above the
    // containers.
    FuncValueContainer<SkillCheckState> State =
        EnumContainer<SkillCheckState>("SkillCheckStorage.State", StateAsInt);
    FuncValueContainer<SkillLevel> SelectedLevel =
        EnumContainer<SkillLevel>("SkillCheckStorage.SelectedLevel", SelectedLevelAsInt);
};

}  // namespace data
