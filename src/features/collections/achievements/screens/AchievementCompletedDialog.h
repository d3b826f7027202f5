/*
 * Declares a dialog that is opened with nothing but an achievement's Id, and the analytics object
 * that goes with it. The dialog resolves the Id through the manager and shares the result with the
 * analytics.
 */
#pragma once

#include "features/collections/achievements/Achievement.h"
#include "ui/activities/ActivityAnalytics.h"
#include "ui/activities/WithData.h"

namespace achievements {

class AchievementView;
class IAchievementsManager;

// Names the achievement when it reports the opening.
class AchievementCompletedDialogAnalytics final : public ui::DialogAnalytics {
public:
    // The dialog sets this in OnData. It is null until then.
    AchievementPtr Achievement;
    void Open() override;
};

struct AchievementCompletedDialogSettings final : ui::DialogData {
    explicit AchievementCompletedDialogSettings(std::string id) : ID(std::move(id)) {}
    std::string ID;
};

// Celebrates one achievement. Only its button closes it.
class AchievementCompletedDialog final : public ui::DialogWith<AchievementCompletedDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_analytics", &AchievementCompletedDialog::_analytics);
        f("_achievementView", &AchievementCompletedDialog::_achievementView);
        f.Inject(&AchievementCompletedDialog::_manager);
    }

    void OnShown() override;
    // True marks the back press as dealt with, so it does not close the dialog.
    bool Back() override { return true; }

private:
    void OnData() override;

    engine::Ref<AchievementCompletedDialogAnalytics> _analytics;
    engine::Ref<AchievementView> _achievementView;
    // This is injected and must be there before OnData, which uses it without a check.
    const IAchievementsManager* _manager = nullptr;
};

}  // namespace achievements
