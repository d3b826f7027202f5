#include "features/collections/streaks/restore/RecoverStreakMessageScheduler.h"

#include <limits>

#include "core/time/TimeProvider.h"
#include "data/internet/IInternetManager.h"
#include "engine/base/Guarded.h"
#include "features/collections/streaks/IStreakService.h"
#include "features/collections/streaks/StreaksSettings.h"
#include "features/collections/streaks/record/StreaksStorage.h"
#include "features/collections/streaks/restore/StreakRecoverDialog.h"
#include "ui/messages/Messages.h"
#include "ui/messages/MessagesScheduler.h"

namespace streaks {

RecoverStreakMessageScheduler::RecoverStreakMessageScheduler(
    ui::IDialogsManager& dialogs, ui::MessagesScheduler& messages, const core::ITimeProvider& timeProvider,
    IStreakService& service, data::IDatabase& database, data::IConfigProvider<StreaksSettings>& settings,
    ads::AdWatcherFactory& adWatchers, const data::IInternetManager& internet)
    : _dialogs(dialogs),
      _messages(messages),
      _timeProvider(timeProvider),
      _service(service),
      _storage(database.Get<StreaksStorage>()),
      _settings(settings),
      _adWatchers(adWatchers),
      _internet(internet) {}

void RecoverStreakMessageScheduler::Schedule() {
    if (_dialogScheduled || !IsDue()) return;
    _dialogScheduled = true;
    _messages.Schedule(std::make_shared<ui::CallbackMessage>(
        std::numeric_limits<int>::min(), engine::Guarded(this, [this] { return ShowOffer(); })));
}

// The main screen may have been open for days. The offer must be there before the player can touch anything,
// since it covers the button that he is about to tap.
void RecoverStreakMessageScheduler::OnAppPause(bool isPaused) {
    if (!isPaused && !_dialogs.IsAnyOpened()) Schedule();
}

bool RecoverStreakMessageScheduler::IsDue() const {
    if (!_settings.Get().RestoreProgressDialogEnabled) return false;
    const engine::DateTime today = _timeProvider.Now().Date();
    if (_storage.RecoverDialogDate.Value().Date() == today || _declinedDate == today) return false;
    return _service.RecoverableStreak().has_value();
}

// The message may have waited past a midnight. Then there is nothing to offer.
bool RecoverStreakMessageScheduler::ShowOffer() {
    _dialogScheduled = IsDue();
    if (!_dialogScheduled) return false;
    const StreakData streak = _service.RecoverableStreak().value();
    _dialogs.Open<StreakRecoverDialog>(StreakRecoverDialog::Settings(
        engine::Guarded(this, [this](StreakAnswer answer) { StreakRecoverDialogResultCallback(answer); }),
        _timeProvider.Now().DayOfWeek(), streak.StreakDays(), streak != _service.Streaks().back()));
    return true;
}

void RecoverStreakMessageScheduler::StreakRecoverDialogResultCallback(StreakAnswer answer) {
    if (answer == StreakAnswer::Restore) _service.RecoverStreak();
    _dialogs.Close<StreakRecoverDialog>();
    _dialogScheduled = false;
    if (answer != StreakAnswer::Restore) _declinedDate = _timeProvider.Now().Date();
    if (answer == StreakAnswer::NotNow) return OfferAgainWithVideo();
    _storage.RecoverDialogDate.SetValue(_timeProvider.Now());
}

// Who was offline is asked as soon as there is a video. To who was online it often comes seconds after his
// "Not now", so he is asked when he comes to the main screen again.
void RecoverStreakMessageScheduler::OfferAgainWithVideo() {
    _adWatcher = _adWatchers.For(StreakRecoverDialog::Placement);
    const bool wasOffline = !_internet.IsActive();
    _adWatcher->AvailabilityChanged.Subscribe(this, [this, wasOffline](bool isAvailable) {
        if (!isAvailable) return;
        _adWatcher->Dispose();
        _declinedDate = {};
        if (wasOffline && !_dialogs.IsAnyOpened()) Schedule();
    });
    _adWatcher->Start();
}

}  // namespace streaks
