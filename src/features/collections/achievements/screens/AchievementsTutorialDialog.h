#pragma once

#include "ui/localization/LocalizedString.h"
#include "ui/tutorial/TutorialDialog.h"

namespace analytics {
class AnalyticEvents;
}
namespace ui {
class BaseButton;
class IDialogsManager;
class TextBubble;
}  // namespace ui

namespace achievements {

class AchievementView;

struct AchievementsTutorialDialogSettings final : ui::InitTutorialSettings {
    engine::Ref<engine::Node> BubbleRectTransform;  // the bubble stands above this
    std::vector<engine::Ref<AchievementView>> AchievementsViews;
};

// Points at the showcase of the profile. A tap on a slot ends it and does what it always does.
class AchievementsTutorialDialog final
    : public ui::DialogWith<AchievementsTutorialDialogSettings, ui::TutorialDialog> {
public:
    static void Fields(auto& f) {
        TutorialDialog::Fields(f);
        f("_bubble", &AchievementsTutorialDialog::_bubble);
        f("_tutorialText", &AchievementsTutorialDialog::_tutorialText);
        f("_closeButton", &AchievementsTutorialDialog::_closeButton);
        f.Inject(&AchievementsTutorialDialog::_dialogsManager, &AchievementsTutorialDialog::_analyticEvents);
    }

    void OnWillShow() override;
    void OnShown() override;
    void OnHidden() override;

private:
    engine::Task<> KeepBubbleAtTarget();

    engine::Ref<ui::TextBubble> _bubble;
    ui::LocalizedString _tutorialText;
    engine::Ref<ui::BaseButton> _closeButton;
    ui::IDialogsManager* _dialogsManager = nullptr;
    analytics::AnalyticEvents* _analyticEvents = nullptr;
};

}  // namespace achievements
