#include "features/collections/achievements/views/AchievementProgressBarView.h"

#include "engine/ui/Image.h"

namespace achievements {

void AchievementProgressBarView::UpdateView(const AchievementViewModel& viewModel) {
    const AchievementPtr& achievement = viewModel.GetAchievement();
    const bool hasProgress = achievement && achievement->HasComponent<ProgressAchievementState>();
    const bool isCompleted = hasProgress && achievement->IsCompleted();
    _progressPanel->SetActive(hasProgress && !(isCompleted && _hidePanelWhenCompleted));
    if (isCompleted) return SetProgress(1);
    SetProgress(hasProgress ? achievement->GetProgressPercentage() : 0);
}

void AchievementProgressBarView::SetProgress(float progress) {
    _progress = std::clamp(progress, 0.0F, 1.0F);
    const float drawn = _progress < 1 ? _progress * _maxProgress : 1;
    engine::Node& fill = _foreground->GetNode();
    fill.SetActive(drawn > 0);
    if (_fillMode == FillMode::ImageFill) return _foreground->SetFillAmount(drawn);
    // By anchors the fill stays right when the layout gives the bar another width later.
    fill.SetAnchors({0, 0}, {drawn, 1});
    fill.SetOffsets({0, 0}, {_constrainWidth ? fill.Size().y * (1 - drawn) : 0, 0});
}

engine::Tween AchievementProgressBarView::Animate(float from, float to, double duration) {
    return engine::Animate(this, from, to, duration, [this](float value) { SetProgress(value); });
}

}  // namespace achievements
