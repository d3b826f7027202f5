/*
 * Runs the offer to win back a broken streak by watching a rewarded video. OnData fills the dialog
 * and starts the ad watcher, and from then on the connection and the watcher decide whether the
 * player sees the close button or the one that puts the offer off. Each way out ends in
 * InvokeCallback with one StreakAnswer, and closing is left to whoever receives it. A new day or a
 * cloud sync checks whether the streak can still be recovered, except while a video runs.
 */
#include "features/collections/streaks/restore/StreakRecoverDialog.h"

#include "core/audio/IAudioManager.h"
#include "core/time/TimeProvider.h"
#include "data/internet/IInternetManager.h"
#include "engine/base/Guarded.h"
#include "engine/base/Numbers.h"
#include "engine/ui/Label.h"
#include "features/collections/streaks/IStreakService.h"
#include "features/collections/streaks/StreakEvents.h"
#include "features/collections/streaks/views/StreakProgressBarView.h"
#include "services/ads/BattleOfferButton.h"
#include "social/cloud/IRemoteStorageSyncEvent.h"
#include "ui/toasts/InfoToasts.h"

namespace streaks {

void StreakRecoverDialog::OnData() {
    _isVideoRunning = false;
    const std::string days = engine::ToStringWithDivision(Data().Streak);
    _streakText->SetText(days);
    _descriptionText->SetText(_description.GetFormatted({days, "<br>"}));
    _progressBar->UpdateView(
        StreakWeek::AfterMissedDay(Data().TodayOfWeek, Data().Streak, Data().IsTodayWon));
    StartWatcher();
    UpdateButtons();
}

void StreakRecoverDialog::OnWillShow() {
    _restoreButton->OnClickEvent.Subscribe(Showing(), [this] { ShowRewarded(); });
    _closeButton->OnClickEvent.Subscribe(Showing(), [this] { LoseStreak(); });
    _notNowButton->OnClickEvent.Subscribe(Showing(), [this] { InvokeCallback(StreakAnswer::NotNow); });
    _time->DayPassed.Subscribe(Showing(), [this] { CloseIfExpired(); });
    _internet->OnReachabilityChanged.Subscribe(Showing(), [this] { UpdateButtons(); });
    _syncEvent->AddListener(*this);
    _audioManager->PlaySound(core::SoundType::SfxPopupOffer);
}

void StreakRecoverDialog::OnWillHide() {
    _syncEvent->RemoveListener(*this);
    // The watcher is dropped as well as disposed, so that the next StartWatcher makes a new one
    // and subscribes to it.
    if (_adWatcher) _adWatcher->Dispose();
    _adWatcher = {};
}

bool StreakRecoverDialog::IsAvailable() const {
    // Until there is a watcher, the connection alone decides.
    return _internet->IsActive() && (!_adWatcher || _adWatcher->IsAvailable());
}

void StreakRecoverDialog::StartWatcher() {
    if (!_adWatcher) {
        _adWatcher = _adWatchers->For(Placement);
        // Subscribed only on creation, so that new data for an open dialog does not add a second
        // handler. Start runs each time.
        _adWatcher->AvailabilityChanged.Subscribe(this, [this](bool) { UpdateButtons(); });
    }
    _adWatcher->Start();
}

void StreakRecoverDialog::UpdateButtons() {
    const bool isAvailable = IsAvailable();
    _restoreButton->SetEnabled(isAvailable);
    _closeButton->GetNode().SetActive(isAvailable);
    _notNowButton->GetNode().SetActive(!isAvailable);
}

void StreakRecoverDialog::ShowRewarded() {
    // The flag needs its own check here: CloseIfExpired returns false during a video and would let
    // a second tap through.
    if (_isVideoRunning || CloseIfExpired()) return;
    if (!ui::RequireConnection(*_internet, *_toasts)) return;
    if (!_adWatcher) return;
    _isVideoRunning = true;
    _adWatcher->ShowAndWait(
        engine::Guarded(Showing(), [this](bool isRewarded) { OnVideoEnded(isRewarded); }));
}

void StreakRecoverDialog::OnVideoEnded(bool isRewarded) {
    // Cleared first, because CloseIfExpired does nothing while it is set. Without a reward the
    // offer stays open unless it ran out during the video.
    _isVideoRunning = false;
    if (!isRewarded) {
        CloseIfExpired();
        return;
    }
    _events->GetEvent<DailyStreakLoseAnalyticsEvent>().ClickRewarded(Data().Streak);
    InvokeCallback(StreakAnswer::Restore);
}

// An offer whose video is already running stays open until that has ended.
bool StreakRecoverDialog::CloseIfExpired() {
    if (_isVideoRunning || _streaks->RecoverableStreak()) return false;
    // An offer that runs out counts as LetGo but sends no ClickLose event, which is kept for a tap
    // on the close button.
    InvokeCallback(StreakAnswer::LetGo);
    return true;
}

void StreakRecoverDialog::LoseStreak() {
    _events->GetEvent<DailyStreakLoseAnalyticsEvent>().ClickLose(Data().Streak);
    InvokeCallback(StreakAnswer::LetGo);
}

void StreakRecoverDialog::InvokeCallback(StreakAnswer answer) {
    // The function is copied before the call, so it outlives the dialog's data if the answer
    // closes the dialog. An empty one is skipped.
    if (const auto accepted = Data().Accepted) accepted(answer);
}

}  // namespace streaks
