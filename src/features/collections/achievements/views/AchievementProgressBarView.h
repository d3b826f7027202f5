#pragma once

#include "engine/tween/Tween.h"
#include "features/collections/achievements/views/AchievementView.h"

namespace engine {
class Image;
}

namespace achievements {

// Shows how near the next stage is.
class AchievementProgressBarView final : public AchievementViewComponent {
public:
    enum class FillMode { ResizePanel, ImageFill };

    static void Fields(auto& f) {
        AchievementViewComponent::Fields(f);
        f("_foreground", &AchievementProgressBarView::_foreground);
        f("_progressPanel", &AchievementProgressBarView::_progressPanel);
        f("_maxProgress", &AchievementProgressBarView::_maxProgress);
        f("_constrainWidth", &AchievementProgressBarView::_constrainWidth);
        f("_hidePanelWhenCompleted", &AchievementProgressBarView::_hidePanelWhenCompleted);
        f("_fillMode", &AchievementProgressBarView::_fillMode);
    }

    void UpdateView(const AchievementViewModel& viewModel) override;

    float Progress() const { return _progress; }  // from 0 to 1
    void SetProgress(float progress);
    engine::Tween Animate(float from, float to, double duration);
    engine::Tween AnimateTo(float to, double duration) { return Animate(_progress, to, duration); }

private:
    engine::Ref<engine::Image> _foreground;  // its parent is the bar's background
    engine::Ref<engine::Node> _progressPanel;
    float _maxProgress = 0.98F;   // a bar that is nearly full must not look full
    bool _constrainWidth = true;  // the fill is never narrower than it is high
    bool _hidePanelWhenCompleted = true;
    FillMode _fillMode = FillMode::ResizePanel;
    float _progress = 0;
};

}  // namespace achievements
