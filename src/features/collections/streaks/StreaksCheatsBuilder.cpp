#include "features/collections/streaks/StreaksCheatsBuilder.h"

#include "core/time/TimeProvider.h"
#include "engine/ui/controls/TextInput.h"
#include "features/collections/streaks/IStreakService.h"
#include "features/collections/streaks/record/StreaksDataStorage.h"
#include "ui/kit/inputs/InputField.h"

namespace streaks {

void StreaksCheatsBuilder::Build(cheats::ICheatsGroupBuilder& builder) {
    const cheats::GroupScope group = Group(builder, "Стрики");
    const cheats::GroupScope row = Row(builder);
    engine::TextInput* field = &AddInputField(builder, "Стрик", "", ContentType::Standard).Input();
    AddButton(builder, "Установить", "", [this, field] {
        if (const std::optional<int> days = ParseOrEvaluate<int>(field->Text())) SetStreak(*days);
    });
}

void StreaksCheatsBuilder::SetStreak(int days) {
    const std::int64_t today = engine::ToGlobalDay(_timeProvider.Now());
    const std::int64_t start = today + 1 - days;
    if (days < 1 || start < 0) return;
    std::vector<StreakData> earlier = _history.Load();
    while (!earlier.empty() && earlier.back().GlobalEndDay() >= start) earlier.pop_back();
    _history.Save(earlier);
    // Today is added as by a win. Until then a streak of one day ends before it starts, which could not be
    // read back; `Add` keeps it in memory.
    _history.Add({start, today - 1});
    _service.RegisterTodayStreak();
}

}  // namespace streaks
