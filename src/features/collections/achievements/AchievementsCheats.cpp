/*
 * Builds a cheat panel that edits the state of one chosen achievement. Build lists the
 * achievements, creates the input fields and selects the first entry. UpdateAchievement remembers
 * the chosen Id and fills the fields, while Apply and Complete write to that achievement and
 * finish in Report, which informs the manager and refreshes the fields. Build has to run first,
 * because the other methods work through the inputs that it stores.
 */
#include "features/collections/achievements/AchievementsCheats.h"

#include "core/time/TimeProvider.h"
#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "ui/kit/inputs/InputField.h"

namespace achievements {

void AchievementsCheats::Build(cheats::ICheatsGroupBuilder& builder) {
    std::vector<std::string> ids;
    for (const AchievementPtr& achievement : _manager.GetAchievements()) ids.push_back(achievement->Id);
    // Without achievements there is no group at all, and the call of front() at the end relies on
    // this return.
    if (ids.empty()) return;

    const cheats::GroupScope group = Group(builder, "Достижения");
    // The callback keeps its own copy of the ids, since the local list is gone by the time an
    // entry is picked. The index counts in the order of that list.
    AddDropdown(builder, ids, "",
                [this, ids](int index) { UpdateAchievement(ids.at(static_cast<std::size_t>(index))); });
    _stage = AddFraction(builder, "Этап");
    _progress = AddFraction(builder, "Прогресс");
    const cheats::GroupScope row = Row(builder);
    AddButton(builder, "Применить", "", [this] { Apply(); });
    AddButton(builder, "Завершить", "", [this] { Complete(); });
    // This comes after both fractions are stored, because it writes into their inputs.
    UpdateAchievement(ids.front());
}

AchievementsCheats::Fraction AchievementsCheats::AddFraction(cheats::ICheatsGroupBuilder& builder,
                                                             std::string_view label) {
    const cheats::GroupScope row = Row(builder);
    engine::TextInput& current = AddInputField(builder, label, "", ContentType::Standard).Input();
    engine::TextInput& total = AddInputField(builder, "/", "", ContentType::Standard).Input();
    // The upper end is for display; Apply reads just the current fields.
    total.SetInteractable(false);
    return {&current, &total};
}

void AchievementsCheats::UpdateAchievement(const std::string& id) {
    _id = id;
    // Selecting an achievement may create it, whereas Apply and Complete use GetAchievement and
    // stop if it finds none.
    const AchievementPtr achievement = _manager.GetOrCreate(id);
    const auto* staged = achievement->GetComponent<StagedAchievementState>();
    // An "X" tells a missing component from one whose value is 0.
    _stage.current->SetText(staged ? std::to_string(staged->CurrentStage) : "X");
    _stage.total->SetText(staged ? std::to_string(staged->TotalStages) : "X");
    const auto* progress = achievement->GetComponent<ProgressAchievementState>();
    _progress.current->SetText(progress ? engine::ShortText(progress->CurrentProgress) : "X");
    _progress.total->SetText(progress ? engine::ShortText(progress->MaxProgress) : "X");
}

void AchievementsCheats::Apply() {
    const AchievementPtr achievement = _manager.GetAchievement(_id);
    const std::optional<int> stage = ParseOrEvaluate<int>(_stage.current->Text());
    if (!achievement || !stage) return;
    achievement->Status = AchievementStatus::InProgress;
    auto* staged = achievement->GetComponent<StagedAchievementState>();
    if (!staged) return engine::LogError("the achievement " + _id + " has no stages");

    // With 5 stages, an input of 9 becomes 5 and one of -2 becomes 0.
    staged->CurrentStage = std::clamp(*stage, 0, staged->TotalStages);
    if (auto* progress = achievement->GetComponent<ProgressAchievementState>()) {
        progress->CurrentProgress =
            static_cast<float>(ParseOrEvaluate<int>(_progress.current->Text()).value_or(0));
        progress->MaxProgress = static_cast<float>(staged->GetStageTarget(staged->CurrentStage - 1));
    }
    // The last stage replaces the InProgress set above, so status and stage agree.
    if (staged->CurrentStage == staged->TotalStages) achievement->Status = AchievementStatus::Completed;
    Report(achievement);
}

void AchievementsCheats::Complete() {
    const AchievementPtr achievement = _manager.GetAchievement(_id);
    if (!achievement) return;
    achievement->Status = AchievementStatus::Completed;
    if (auto* staged = achievement->GetComponent<StagedAchievementState>()) {
        // Stage and progress are filled up along with the status, so the panel shows both
        // fractions as full afterwards.
        staged->CurrentStage = staged->TotalStages;
    }
    if (auto* progress = achievement->GetComponent<ProgressAchievementState>()) {
        progress->CurrentProgress = progress->MaxProgress;
    }
    Report(achievement);
}

void AchievementsCheats::Report(const AchievementPtr& achievement) {
    // The time is set before the manager is told, so the achievement already carries it when the
    // manager receives it. The final update reads the fields back from the state, and a clamped
    // stage replaces what was typed.
    achievement->SetTimestamp(_timeProvider.Now());
    _manager.AchievementCompleted(achievement);
    UpdateAchievement(achievement->Id);
}

}  // namespace achievements
