/*
 * Turns an achievement into the texts of its labels. `UpdateView` of the base class asks the
 * subclass for its string through `GetString`, and an empty string hides the node. The achievement
 * may be null, as in an empty slot, so each subclass either checks it or leaves that case to the
 * data service.
 */
#include "features/collections/achievements/views/AchievementLabelViews.h"

#include "engine/base/Numbers.h"
#include "engine/ui/Label.h"
#include "features/collections/achievements/views/AchievementViewDataService.h"
#include "ui/themes/StyleSwitch.h"

namespace achievements {

void AchievementLabelView::UpdateView(const AchievementViewModel& viewModel) {
    const std::string text = GetString(viewModel.GetAchievement().get());
    GetNode().SetActive(!text.empty());
    engine::Ref(GetNode().Find<engine::Label>())->SetText(text);
}

std::string AchievementTitleView::GetString(const Achievement* achievement) const {
    return DataService->GetViewTitle(achievement);
}

std::string AchievementNoAchievementsView::GetString(const Achievement* /*achievement*/) const {
    return DataService->GetViewTitle(nullptr);
}

std::string AchievementDescriptionView::GetString(const Achievement* achievement) const {
    // The congratulation is returned as it is, without the goal format.
    if (achievement && achievement->IsCompleted())
        return DataService->GetViewCongratulationsText(achievement);
    const std::string goal = DataService->GetViewDescription(achievement);
    // An empty goal is not wrapped, as the format's own words would keep the label visible.
    return goal.empty() || _goalFormat.Key().empty() ? goal : _goalFormat.GetFormatted({goal});
}

std::string AchievementProgressView::GetString(const Achievement* achievement) const {
    const auto* progress = achievement ? achievement->GetComponent<ProgressAchievementState>() : nullptr;
    // Without a progress state the text is empty, and so the label is hidden.
    return progress ? engine::ToStringWithDivision(progress->WholeProgress()) + "/" + progress->GoalText()
                    : "";
}

void AchievementStageView::UpdateView(const AchievementViewModel& viewModel) {
    AchievementLabelView::UpdateView(viewModel);
    const AchievementPtr& achievement = viewModel.GetAchievement();
    // The style is set on both outcomes, so a view that is reused for an uncompleted achievement
    // goes back to 0.
    if (_style) _style->SetStyle(achievement && achievement->IsCompleted() ? 1 : 0);
}

std::string AchievementStageView::GetString(const Achievement* achievement) const {
    if (achievement && achievement->IsCompleted() && !_completedText.Key().empty()) return _completedText;
    return DataService->GetViewStageText(achievement);
}

}  // namespace achievements
