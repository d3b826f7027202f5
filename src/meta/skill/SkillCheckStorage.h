/*
 * Keeps the state of the skill question and the chosen level as integers, and offers both as
 * enums.
 */
#pragma once

#include "data/settings/SkillLevel.h"
#include "data/storage/EnumContainer.h"
#include "data/storage/IDatabase.h"

namespace meta {

// The numbers run -1, 0, 1, 2 and stand for saved values, so a new state belongs at the end.
enum class SkillCheckState { Skipped = -1, None, Started, Completed };

// Stores whether a new player was asked about his skill, and his answer.
class SkillCheckStorage final : public data::ISaveSource {
public:
    explicit SkillCheckStorage(data::IStorage& storage)
        : StateAsInt(storage, "skill_check_state"), SelectedLevelAsInt(storage, "selected_skill_level") {}

    data::ValueData<int> StateAsInt;
    data::ValueData<int> SelectedLevelAsInt;
    // Built from StateAsInt, which therefore has to be declared first, as members are initialized
    // in order of declaration.
    data::FuncValueContainer<SkillCheckState> State =
        data::EnumContainer<SkillCheckState>("SkillCheckStorage.State", StateAsInt);
    data::FuncValueContainer<data::SkillLevel> SelectedLevel =
        data::EnumContainer<data::SkillLevel>("SkillCheckStorage.SelectedLevel", SelectedLevelAsInt);
};

}  // namespace meta
