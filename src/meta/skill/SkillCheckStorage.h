#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"
#include "meta/skill/SkillLevel.h"

namespace meta {

enum class SkillCheckState { Skipped = -1, None, Started, Completed };

// How far a new player was asked about his skill, and his answer.
class SkillCheckStorage final : public data::ISaveSource {
public:
    explicit SkillCheckStorage(data::IStorage& storage)
        : StateAsInt(storage, "skill_check_state"), SelectedLevelAsInt(storage, "selected_skill_level") {}

    data::ValueData<int> StateAsInt;
    data::ValueData<int> SelectedLevelAsInt;
    data::FuncValueContainer<SkillCheckState> State = Of<SkillCheckState>(StateAsInt);
    data::FuncValueContainer<SkillLevel> SelectedLevel = Of<SkillLevel>(SelectedLevelAsInt);

private:
    template <class E>
    static data::FuncValueContainer<E> Of(data::ValueData<int>& number) {
        return {"SkillCheckStorage", [&number] { return static_cast<E>(number.Value()); },
                [&number](const E& value) { number.SetValue(static_cast<int>(value)); }};
    }
};

}  // namespace meta
