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
    _progressBar->UpdateView(StreakWeek::AfterMissedDay(Data().TodayOfWeek, Data().Streak));
    StartWatcher();
    _restoreButton->SetEnabled(IsAvailable());
}

void StreakRecoverDialog::OnWillShow() {
    _restoreButton->OnClickEvent.Subscribe(Showing(), [this] { ShowRewarded(); });
    _closeButton->OnClickEvent.Subscribe(Showing(), [this] { LoseStreak(); });
    _time->DayPassed.Subscribe(Showing(), [this] { CloseIfExpired(); });
    _syncEvent->AddListener(*this);
    _audioManager->PlaySound(core::SoundType::SfxPopupOffer);
}

void StreakRecoverDialog::OnWillHide() {
    _syncEvent->RemoveListener(*this);
    if (_adWatcher) _adWatcher->Dispose();
    _adWatcher = {};
}

bool StreakRecoverDialog::IsAvailable() const {
    return _internet->IsActive() && (!_adWatcher || _adWatcher->IsAvailable());
}

void StreakRecoverDialog::StartWatcher() {
    if (!_adWatcher) {
        _adWatcher = _adWatchers->For("RewardedDailyStreakRestore");
        _adWatcher->AvailabilityChanged.Subscribe(this, &StreakRecoverDialog::OnAvailabilityChanged);
    }
    _adWatcher->Start();
}

void StreakRecoverDialog::OnAvailabilityChanged(bool /*available*/) {
    _restoreButton->SetEnabled(IsAvailable());
}

void StreakRecoverDialog::ShowRewarded() {
    if (_isVideoRunning || CloseIfExpired()) return;
    if (!ui::RequireConnection(*_internet, *_toasts)) return;
    if (!_adWatcher) return;
    _isVideoRunning = true;
    _adWatcher->ShowAndWait(
        engine::Guarded(Showing(), [this](bool isRewarded) { OnVideoEnded(isRewarded); }));
}

void StreakRecoverDialog::OnVideoEnded(bool isRewarded) {
    _isVideoRunning = false;
    if (!isRewarded) {
        CloseIfExpired();
        return;
    }
    _events->GetEvent<DailyStreakLoseAnalyticsEvent>().ClickRewarded(Data().Streak);
    InvokeCallback(true);
}

// An offer whose video is already running stays open until that has ended.
bool StreakRecoverDialog::CloseIfExpired() {
    if (_isVideoRunning || _streaks->CanRecoverStreak()) return false;
    InvokeCallback(false);
    return true;
}

void StreakRecoverDialog::LoseStreak() {
    _events->GetEvent<DailyStreakLoseAnalyticsEvent>().ClickLose(Data().Streak);
    InvokeCallback(false);
}

void StreakRecoverDialog::InvokeCallback(bool result) {
    if (const auto accepted = Data().Accepted) accepted(result);
}

}  // namespace streaks
