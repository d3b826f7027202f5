/*
 * Declares the dialog and the data its caller passes in: the achievement to start with and a
 * callback for the result. The selection lives in the dialog until the save button is clicked, so
 * closing it in another way leaves the slot as it was.
 */
#pragma once

#include <functional>

#include "features/collections/achievements/Achievement.h"
#include "ui/activities/WithData.h"

namespace analytics {
class AnalyticEvents;
}
namespace ui {
class BaseButton;
class IDialogsManager;
}  // namespace ui

namespace achievements {

class AchievementScrollAnimator;
class AchievementsConfig;
class AchievementsScroll;
class IAchievementsManager;

// In both members a null pointer means an empty slot.
struct ChooseFavoriteAchievementsDialogSettings final : ui::DialogData {
    // If it is not among the listed items, none is marked and the list does not scroll.
    AchievementPtr Achievement;  // what the slot shows now
    // Called before the dialog closes, also when the choice is unchanged. It may be left empty.
    std::function<void(const AchievementPtr&)> OnAchievementSaved;
};

// Lets the player pick an achievement for a slot of his showcase. The caller stores the choice.
class ChooseFavoriteAchievementsDialog final
    : public ui::DialogWith<ChooseFavoriteAchievementsDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_scroll", &ChooseFavoriteAchievementsDialog::_scroll);
        f("_maxScrollHeight", &ChooseFavoriteAchievementsDialog::_maxScrollHeight);
        f("_scrollAnimator", &ChooseFavoriteAchievementsDialog::_scrollAnimator);
        f("_saveButton", &ChooseFavoriteAchievementsDialog::_saveButton);
        f.Inject(&ChooseFavoriteAchievementsDialog::_manager, &ChooseFavoriteAchievementsDialog::_config,
                 &ChooseFavoriteAchievementsDialog::_analyticEvents,
                 &ChooseFavoriteAchievementsDialog::_dialogsManager);
    }

    void OnWillShow() override;
    // Stops the animation only and does not save the selection.
    void OnWillHide() override;

private:
    void FillScroll();
    // Needs the items in the scroll, so FillScroll comes first.
    void SelectAchievement(const AchievementPtr& achievement);
    void SaveAchievement();
    void ClearNewAchievementFlags();

    engine::Ref<AchievementsScroll> _scroll;
    // Limits the height of a long list, while a short one shrinks to its content. At 0 the list
    // would have no height.
    float _maxScrollHeight = 0;
    engine::Ref<AchievementScrollAnimator> _scrollAnimator;
    engine::Ref<ui::BaseButton> _saveButton;
    IAchievementsManager* _manager = nullptr;
    const AchievementsConfig* _config = nullptr;
    analytics::AnalyticEvents* _analyticEvents = nullptr;
    ui::IDialogsManager* _dialogsManager = nullptr;

    // Set from the data at each opening and replaced with each choice. Null is a valid choice and
    // means an empty slot.
    AchievementPtr _selection;
};

}  // namespace achievements
