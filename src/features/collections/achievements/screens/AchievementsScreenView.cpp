#include "features/collections/achievements/screens/AchievementsScreenView.h"

#include "core/lifecycle/LifecycleController.h"
#include "features/collections/achievements/screens/AchievementScrollAnimator.h"
#include "features/collections/achievements/screens/AchievementsScroll.h"
#include "features/collections/achievements/screens/ListedAchievements.h"
#include "ui/localization/LocalizedLabel.h"

namespace achievements {

void AchievementsScreenView::OnWillShow() {
    _scroll->SetItems(ListedAchievements(*_manager, *_config));
    _progress->SetFormat(
        {std::to_string(_manager->CompletedCount()), std::to_string(_manager->TotalUnlockedCount())});
    _scrollAnimator->StartAnimation();
    _lifecycle->AddQuitListener(this);
}

void AchievementsScreenView::OnWillHide() {
    ClearNotifications();
    _scrollAnimator->StopAnimation();
    _lifecycle->RemoveQuitListener(this);
}

// The items stay in sight while the screen fades.
void AchievementsScreenView::OnHidden() {
    _scroll->Clear();
}

void AchievementsScreenView::WhenDestroyed() {
    if (_lifecycle) _lifecycle->RemoveQuitListener(this);
}

// A visit counts for all items, also for those that were never scrolled into sight.
void AchievementsScreenView::ClearNotifications() {
    for (const AchievementViewModel::Ptr& item : _scroll->Items()) item->GetAchievement()->ClearDirty();
    _manager->Save();
}

}  // namespace achievements
