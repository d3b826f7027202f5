/*
 * Fills a list with the achievements that can be chosen, keeps track of the selected one and gives
 * it to the caller on saving. A choice on an item comes back through its view model to
 * SelectAchievement, which moves the selection mark and refreshes the visible views. Opening the
 * dialog also clears the flags for news.
 */
#include "features/collections/achievements/screens/ChooseFavoriteAchievementsDialog.h"

#include "features/collections/achievements/AchievementEvents.h"
#include "features/collections/achievements/screens/AchievementScrollAnimator.h"
#include "features/collections/achievements/screens/AchievementsScroll.h"
#include "features/collections/achievements/screens/ListedAchievements.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/buttons/BaseButton.h"

namespace achievements {

void ChooseFavoriteAchievementsDialog::OnWillShow() {
    _saveButton->OnClickEvent.Subscribe(Showing(), [this] { SaveAchievement(); });
    // The list must be filled before the selection, which is marked on its items, and the
    // scrolling, which searches them.
    FillScroll();
    SelectAchievement(Data().Achievement);
    _scroll->ScrollToAchievement(_selection);
    _scrollAnimator->StartAnimation();
    ClearNewAchievementFlags();
}

void ChooseFavoriteAchievementsDialog::OnWillHide() {
    _scrollAnimator->StopAnimation();
}

void ChooseFavoriteAchievementsDialog::FillScroll() {
    std::vector<AchievementViewModel::Ptr> items = ListedAchievements(*_manager, *_config);
    // This must precede the insertion below, since it uses the achievement without a null check.
    std::erase_if(items, [](const auto& item) { return item->GetAchievement()->EarnedStages() == 0; });
    // The first item has no achievement and stands for an empty slot.
    items.insert(items.begin(), std::make_shared<AchievementViewModel>(nullptr));
    for (const AchievementViewModel::Ptr& item : items) {
        item->SelectedAchievementChanged.Subscribe(
            Showing(), [this](const AchievementPtr& achievement) { SelectAchievement(achievement); });
    }
    _scroll->SetItems(std::move(items));
    // The size is read after the items are set. With a maximum of 600, content of 350 gives a list
    // of 350, and content of 900 gives 600 and scrolls.
    _scroll->GetNode().SetSize(engine::Axis::Vertical,
                               std::min(_scroll->Content()->Size().y, _maxScrollHeight));
}

void ChooseFavoriteAchievementsDialog::SelectAchievement(const AchievementPtr& achievement) {
    _selection = achievement;
    for (const AchievementViewModel::Ptr& item : _scroll->Items()) {
        item->RemoveComponent<AchievementSelectedComponent>();
        // A null selection matches the first item, so an empty slot is marked like any other
        // choice.
        if (item->GetAchievement() == _selection) item->GetOrAddComponent<AchievementSelectedComponent>();
    }
    _scroll->RebindVisible();
}

void ChooseFavoriteAchievementsDialog::SaveAchievement() {
    // A second click while the dialog closes must not report and save again.
    _saveButton->OnClickEvent.Unsubscribe(Showing());
    _analyticEvents->GetEvent<ChooseAchievementEvent>().Send(_selection.get());
    if (Data().OnAchievementSaved) Data().OnAchievementSaved(_selection);
    _dialogsManager->Close<ChooseFavoriteAchievementsDialog>();
}

void ChooseFavoriteAchievementsDialog::ClearNewAchievementFlags() {
    bool wasAnyNew = false;
    // Takes a fresh list and not the scroll's items. It thus includes achievements without an
    // earned stage and has no empty item to trip over.
    for (const AchievementViewModel::Ptr& item : ListedAchievements(*_manager, *_config)) {
        if (item->GetAchievement()->ClearDirty()) wasAnyNew = true;
    }
    // Nothing is written if no flag has changed.
    if (wasAnyNew) _manager->Save();
}

}  // namespace achievements
