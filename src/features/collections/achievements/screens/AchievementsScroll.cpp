/*
 * Binds achievements to a small set of reused views and plays the mark for news once it is really
 * in sight. Each binding resets the holder's seen flag and tells the listeners; each refresh then
 * looks for unseen marks inside the viewport and passes them to the animator. The animator clears
 * the achievement's flag and spaces the marks out in time.
 */
#include "features/collections/achievements/screens/AchievementsScroll.h"

#include "engine/async/FrameLoop.h"
#include "features/collections/achievements/views/AchievementButtonComponent.h"
#include "features/collections/achievements/views/AchievementMarkViews.h"

namespace achievements {

namespace {

struct AchievementViewsHolder final : engine::ViewsHolder {
    engine::Ref<AchievementView> View;
    bool IsSeen = false;

    void CollectViews() override {
        View = Root().Find<AchievementView>();
        auto* button = View->GetViewComponent<AchievementButtonComponent>();
        if (!button) return;
        // The view model is looked up at the tap and not captured, because the holder gets other
        // items as the list scrolls.
        button->AchievementSelected.Subscribe(
            this, [this](AchievementButtonComponent&) { View->ViewModel()->ChangeAchievement(); });
    }
};

}  // namespace

void AchievementsNotificationsAnimator::Animate(AchievementView& view) {
    const AchievementPtr& achievement = view.ViewModel()->GetAchievement();
    auto* mark = view.GetViewComponent<AchievementNotificationAnimation>();
    // The order matters: the flag is cleared before the mark is checked, so an achievement counts
    // as seen even if its view has no mark. The item for an empty slot has no achievement.
    if (!achievement || !achievement->ClearDirty() || !mark) return;
    const double now = engine::FrameLoop::Current().Now(engine::Clock::Game);
    // With a delay of 0.2, three marks that come at time 10 start at 10, 10.2 and 10.4. One that
    // comes at 15 starts at once.
    const double start = std::max(now, _nextStart);
    mark->AnimateNotification(start - now);
    _nextStart = start + _perNotificationDelay;
}

void AchievementsScroll::SetItems(std::vector<AchievementViewModel::Ptr> items) {
    Init();
    StopMovement();
    // The list is emptied first, which scrolls it to its start. Otherwise an item further down would show for
    // a moment and count as seen.
    Clear();
    _data.ResetItems(std::move(items));
}

void AchievementsScroll::ScrollToAchievement(const AchievementPtr& achievement) {
    const auto found = std::ranges::find(Items(), achievement, &AchievementViewModel::GetAchievement);
    if (found != Items().end()) ScrollTo(static_cast<int>(found - Items().begin()), 0.5F, 0.5F);
}

AchievementView& AchievementsScroll::VisibleView(int place) const {
    // The cast holds because CreateViewsHolder makes no other kind of holder.
    return *static_cast<AchievementViewsHolder&>(VisibleHolder(place)).View;
}

engine::Owned<engine::ViewsHolder> AchievementsScroll::CreateViewsHolder(int /*itemIndex*/) {
    return MakeHolder<AchievementViewsHolder>(CreateView(ItemTemplate()));
}

void AchievementsScroll::UpdateViewsHolder(engine::ViewsHolder& holder) {
    auto& shown = static_cast<AchievementViewsHolder&>(holder);
    shown.View->UpdateView(_data[holder.ItemIndex()]);
    // The holder may have shown another item before, whose flag must not carry over.
    shown.IsSeen = false;
    ViewsHolderUpdated.Raise(*shown.View);
    MeasureLater(holder);
}

void AchievementsScroll::WhenRefreshed() {
    if (!_notificationsAnimator) return;
    for (int place = 0; place < VisibleCount(); ++place) {
        auto& shown = static_cast<AchievementViewsHolder&>(VisibleHolder(place));
        if (shown.IsSeen || !IsMarkInSight(*shown.View)) continue;
        // This is set whether or not there is news, so the position is not checked again until the
        // next binding.
        shown.IsSeen = true;
        _notificationsAnimator->Animate(*shown.View);
    }
}

// The last card may show no more than its edge, without its mark.
bool AchievementsScroll::IsMarkInSight(AchievementView& view) const {
    const auto* mark = view.GetViewComponent<AchievementNotificationAnimation>();
    // Without a mark the position of the view itself decides.
    const float y = (mark ? mark->GetNode() : view.GetNode()).Position().y;
    const auto corners = Viewport().WorldCorners();
    // With the viewport from 100 to 900, a mark at 90 is out of sight, and so is one at exactly
    // 100.
    return corners[0].y < y && y < corners[1].y;
}

}  // namespace achievements
