#pragma once

#include "features/collections/achievements/views/AchievementView.h"
#include "ui/localization/LocalizedString.h"

namespace ui {
class StyleSwitch;
}

namespace achievements {

// Fills the label of its node, and hides the node while there is nothing to say.
class AchievementLabelView : public AchievementViewBase {
public:
    void UpdateView(const AchievementViewModel& viewModel) override;

protected:
    virtual std::string GetString(const Achievement* achievement) const = 0;
};

class AchievementTitleView final : public AchievementLabelView {
    std::string GetString(const Achievement* achievement) const override;
};

// Always shows the title of an empty slot.
class AchievementNoAchievementsView final : public AchievementLabelView {
    std::string GetString(const Achievement* achievement) const override;
};

// Shows the goal, and the congratulation once it is reached.
class AchievementDescriptionView final : public AchievementLabelView {
public:
    static void Fields(auto& f) {
        AchievementLabelView::Fields(f);
        f("_goalFormat", &AchievementDescriptionView::_goalFormat);
    }

private:
    std::string GetString(const Achievement* achievement) const override;

    ui::LocalizedString _goalFormat;  // if given, it wraps the goal, which else could be read as reached
};

// Shows the counter and the next threshold: "27/50".
class AchievementProgressView final : public AchievementLabelView {
    std::string GetString(const Achievement* achievement) const override;
};

// Shows the stage, or the day of the completion.
class AchievementStageView final : public AchievementLabelView {
public:
    static void Fields(auto& f) {
        AchievementLabelView::Fields(f);
        f("_style", &AchievementStageView::_style);
        f("_completedText", &AchievementStageView::_completedText);
    }
    void UpdateView(const AchievementViewModel& viewModel) override;

private:
    std::string GetString(const Achievement* achievement) const override;

    engine::Ref<ui::StyleSwitch> _style;  // if given, it is 1 for a completed achievement
    ui::LocalizedString _completedText;   // if given, it stands in place of the day
};

}  // namespace achievements
