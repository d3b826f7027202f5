/*
 * Looks up the achievement named in the dialog's data, shows it and plays its icon animation once
 * the dialog is on screen. OnData also hands the achievement to the analytics object, which reads
 * it when the opening is reported, so OnData has to run before Open.
 */
#include "features/collections/achievements/screens/AchievementCompletedDialog.h"

#include "features/collections/achievements/AchievementEvents.h"
#include "features/collections/achievements/IAchievementsManager.h"
#include "features/collections/achievements/views/AchievementIconViews.h"

namespace achievements {

namespace {

class AchievementDialogEvent final : public analytics::AnalyticEvent {
public:
    explicit AchievementDialogEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Open(const std::string& dialog, const Achievement* achievement) const {
        Report(analytics::EventData("dialogs", analytics::AnalyticsType::AppMetric)
                   .StartGroup(dialog)
                   .Add("open", GetAnalyticId(achievement)));
    }
};

}  // namespace

void AchievementCompletedDialogAnalytics::Open() {
    Analytics->GetEvent<AchievementDialogEvent>().Open(Name(), Achievement.get());
}

void AchievementCompletedDialog::OnData() {
    _analytics->Achievement = _manager->GetAchievement(Data().ID);
    _achievementView->UpdateView(_analytics->Achievement);
}

void AchievementCompletedDialog::OnShown() {
    auto* icon = _achievementView->GetViewComponent<AchievementIconAnimation>();
    // An icon is optional and may not be ready to animate. The dialog then simply shows without
    // the effect.
    if (icon && icon->AnimationReady()) icon->Animate(0);
}

}  // namespace achievements
