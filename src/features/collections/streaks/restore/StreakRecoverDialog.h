#pragma once

#include <functional>

#include "data/snapshot/IRemoteStorageSyncListener.h"
#include "services/ads/AdWatcher.h"
#include "ui/activities/WithData.h"
#include "ui/localization/LocalizedString.h"

namespace ads {
class BattleOfferButton;
}
namespace analytics {
class AnalyticEvents;
}
namespace core {
class IAudioManager;
class ITimeProvider;
}  // namespace core
namespace data {
class IInternetManager;
}
namespace engine {
class Label;
}
namespace social {
class IRemoteStorageSyncEvent;
}
namespace ui {
class BaseButton;
class IToastsManager;
}  // namespace ui

namespace streaks {

class IStreakService;
class StreakProgressBarView;

enum class StreakAnswer { Restore, LetGo, NotNow };

struct StreakRecoverDialogSettings final : ui::DialogData {
    StreakRecoverDialogSettings(std::function<void(StreakAnswer)> accepted, engine::DayOfWeek todayOfWeek,
                                int streak, bool isTodayWon)
        : Accepted(std::move(accepted)), TodayOfWeek(todayOfWeek), Streak(streak), IsTodayWon(isTodayWon) {}

    std::function<void(StreakAnswer)> Accepted;  // the callback must close the dialog
    engine::DayOfWeek TodayOfWeek;
    int Streak;  // the days of the broken streak
    bool IsTodayWon;
};

// Offers a video in place of yesterday's win. Only its two buttons lead out, the end of the day, and that win
// itself if it comes from the cloud. Without a video the player need not give the streak up to get on.
class StreakRecoverDialog final : public ui::DialogWith<StreakRecoverDialogSettings>,
                                  public data::IRemoteStorageSyncListener {
public:
    static constexpr const char* Placement = "RewardedDailyStreakRestore";

    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_restoreButton", &StreakRecoverDialog::_restoreButton);
        f("_closeButton", &StreakRecoverDialog::_closeButton);
        f("_notNowButton", &StreakRecoverDialog::_notNowButton);
        f("_progressBar", &StreakRecoverDialog::_progressBar);
        f("_streakText", &StreakRecoverDialog::_streakText);
        f("_descriptionText", &StreakRecoverDialog::_descriptionText);
        f("_description", &StreakRecoverDialog::_description);
        f.Inject(&StreakRecoverDialog::_audioManager, &StreakRecoverDialog::_adWatchers,
                 &StreakRecoverDialog::_internet, &StreakRecoverDialog::_toasts,
                 &StreakRecoverDialog::_events, &StreakRecoverDialog::_time, &StreakRecoverDialog::_streaks,
                 &StreakRecoverDialog::_syncEvent);
    }

    bool Back() override { return true; }
    void OnWillShow() override;
    void OnWillHide() override;
    void OnRemoteStorageSynced() override { CloseIfExpired(); }

private:
    void OnData() override;
    bool IsAvailable() const;
    void StartWatcher();
    void UpdateButtons();
    void ShowRewarded();
    void OnVideoEnded(bool isRewarded);
    bool CloseIfExpired();
    void LoseStreak();
    void InvokeCallback(StreakAnswer answer);

    engine::Ref<ads::BattleOfferButton> _restoreButton;
    engine::Ref<ui::BaseButton> _closeButton;
    engine::Ref<ui::BaseButton> _notNowButton;  // in place of the close button while there is no video
    engine::Ref<StreakProgressBarView> _progressBar;
    engine::Ref<engine::Label> _streakText;
    engine::Ref<engine::Label> _descriptionText;
    ui::LocalizedString _description;  // {0} is the streak, {1} a line break

    core::IAudioManager* _audioManager = nullptr;
    ads::AdWatcherFactory* _adWatchers = nullptr;
    data::IInternetManager* _internet = nullptr;
    ui::IToastsManager* _toasts = nullptr;
    analytics::AnalyticEvents* _events = nullptr;
    core::ITimeProvider* _time = nullptr;
    IStreakService* _streaks = nullptr;
    social::IRemoteStorageSyncEvent* _syncEvent = nullptr;
    engine::Owned<ads::AdWatcher> _adWatcher;
    bool _isVideoRunning = false;
};

}  // namespace streaks
