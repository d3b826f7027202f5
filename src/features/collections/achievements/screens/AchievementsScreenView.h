/*
 * Declares the screen that shows the achievements with a count of the completed ones. It listens
 * for the app's quitting only while it is shown, and both hiding and quitting mark the listed
 * achievements as seen and save them.
 */
#pragma once

#include "core/lifecycle/AppListeners.h"
#include "ui/activities/SelfControlledActivity.h"

namespace core {
class ILifecycleController;
}
namespace ui {
class LocalizedLabel;
}

namespace achievements {

class AchievementScrollAnimator;
class AchievementsConfig;
class AchievementsScroll;
class IAchievementsManager;

// Lists all achievements that are open to the player, the one that advanced last first.
class AchievementsScreenView final : public ui::SelfControlledScreen, public core::IAppQuitListener {
public:
    static void Fields(auto& f) {
        SelfControlledScreen::Fields(f);
        f("_scroll", &AchievementsScreenView::_scroll);
        f("_progress", &AchievementsScreenView::_progress);
        f("_scrollAnimator", &AchievementsScreenView::_scrollAnimator);
        f.Inject(&AchievementsScreenView::_manager, &AchievementsScreenView::_lifecycle,
                 &AchievementsScreenView::_config);
    }

    void OnWillShow() override;
    void OnWillHide() override;
    // The list is emptied here and not in OnWillHide, which still needs the items to clear their
    // flags.
    void OnHidden() override;
    void OnAppQuit() override { ClearNotifications(); }

private:
    // A screen destroyed without being hidden would otherwise stay registered as a quit listener.
    void WhenDestroyed() override;
    // Works on the items in the scroll, so it must run before OnHidden clears them.
    void ClearNotifications();

    engine::Ref<AchievementsScroll> _scroll;
    engine::Ref<ui::LocalizedLabel> _progress;
    engine::Ref<AchievementScrollAnimator> _scrollAnimator;
    IAchievementsManager* _manager = nullptr;
    core::ILifecycleController* _lifecycle = nullptr;
    const AchievementsConfig* _config = nullptr;
};

}  // namespace achievements
