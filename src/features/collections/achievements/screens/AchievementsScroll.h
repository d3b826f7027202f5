#pragma once

#include "engine/ui/controls/ListView.h"
#include "features/collections/achievements/views/AchievementView.h"

namespace achievements {

// Lets the marks for news that come into sight together go one after the other.
class AchievementsNotificationsAnimator final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_perNotificationDelay", &AchievementsNotificationsAnimator::_perNotificationDelay);
    }

    // The achievement in this view counts as seen from now on.
    void Animate(AchievementView& view);

private:
    void WhenEnabled() override { _nextStart = 0; }

    double _perNotificationDelay = 0.2;
    double _nextStart = 0;  // by the game's clock
};

// A list of achievements with views only for those in sight. A tap on an item reaches its view model.
class AchievementsScroll final : public engine::ListView {
public:
    static void Fields(auto& f) {
        ListView::Fields(f);
        f("_notificationsAnimator", &AchievementsScroll::_notificationsAnimator);
    }

    // This is raised when a view, new or used before, has been given its item.
    engine::Event<AchievementView&> ViewsHolderUpdated;

    const std::vector<AchievementViewModel::Ptr>& Items() const { return _data.Items(); }
    // Replaces the items and scrolls the list back to its start.
    void SetItems(std::vector<AchievementViewModel::Ptr> items);
    void Clear() { _data.ResetItems({}); }
    // Does nothing if no item has this achievement.
    void ScrollToAchievement(const AchievementPtr& achievement);

    AchievementView& VisibleView(int place) const;

private:
    engine::Owned<engine::ViewsHolder> CreateViewsHolder(int itemIndex) override;
    void UpdateViewsHolder(engine::ViewsHolder& holder) override;
    void WhenRefreshed() override;
    bool IsMarkInSight(AchievementView& view) const;

    engine::Ref<AchievementsNotificationsAnimator> _notificationsAnimator;  // may be null
    engine::ListData<AchievementViewModel::Ptr> _data{*this};
};

}  // namespace achievements
