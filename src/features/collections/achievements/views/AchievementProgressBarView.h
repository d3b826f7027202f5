/*
 * Declares the component that ties a progress bar and the panel around it to an achievement, with
 * both bound through `Fields`.
 */
#pragma once

#include "features/collections/achievements/views/AchievementView.h"
#include "ui/kit/effects/ProgressBarView.h"

namespace achievements {

// Shows how near the next stage is.
class AchievementProgressBarView final : public AchievementViewComponent {
public:
    static void Fields(auto& f) {
        AchievementViewComponent::Fields(f);
        f("_bar", &AchievementProgressBarView::_bar);
        f("_progressPanel", &AchievementProgressBarView::_progressPanel);
        f("_hidePanelWhenCompleted", &AchievementProgressBarView::_hidePanelWhenCompleted);
    }

    void UpdateView(const AchievementViewModel& viewModel) override;

    // The reference is valid only once `_bar` has been bound.
    ui::ProgressBarView& Bar() const { return *_bar; }

private:
    engine::Ref<ui::ProgressBarView> _bar;
    engine::Ref<engine::Node> _progressPanel;
    // If false, the panel of a completed achievement stays and shows a full bar.
    bool _hidePanelWhenCompleted = true;
};

}  // namespace achievements
