/*
 * Fills the bar from the progress state of the achievement, and hides the panel if there is no
 * such state.
 */
#include "features/collections/achievements/views/AchievementProgressBarView.h"

#include "engine/scene/Node.h"

namespace achievements {

void AchievementProgressBarView::UpdateView(const AchievementViewModel& viewModel) {
    const AchievementPtr& achievement = viewModel.GetAchievement();
    const bool hasProgress = achievement && achievement->HasComponent<ProgressAchievementState>();
    const bool isCompleted = hasProgress && achievement->IsCompleted();
    _progressPanel->SetActive(hasProgress && !(isCompleted && _hidePanelWhenCompleted));
    // Completion sets a full bar without asking for the percentage. This is seen only if the panel
    // stays visible.
    if (isCompleted) return _bar->SetProgress(1);
    _bar->SetProgress(hasProgress ? achievement->GetProgressPercentage() : 0);
}

}  // namespace achievements
