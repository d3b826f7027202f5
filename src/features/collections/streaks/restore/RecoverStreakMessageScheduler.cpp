#include "features/collections/streaks/restore/RecoverStreakMessageScheduler.h"

#include <limits>

#include "core/time/TimeProvider.h"
#include "engine/base/Guarded.h"
#include "features/collections/streaks/IStreakService.h"
#include "features/collections/streaks/StreaksSettings.h"
#include "features/collections/streaks/record/StreaksStorage.h"
#include "features/collections/streaks/restore/StreakRecoverDialog.h"
#include "meta/messages/Messages.h"
#include "meta/messages/MessagesScheduler.h"

namespace streaks {

RecoverStreakMessageScheduler::RecoverStreakMessageScheduler(
    ui::IDialogsManager& dialogs, meta::MessagesScheduler& messages, const core::ITimeProvider& timeProvider,
    IStreakService& service, data::IDatabase& database, data::IConfigProvider<StreaksSettings>& settings)
    : _dialogs(dialogs),
      _messages(messages),
      _timeProvider(timeProvider),
      _service(service),
      _storage(database.Get<StreaksStorage>()),
      _settings(settings) {}

void RecoverStreakMessageScheduler::Schedule() {
    if (_dialogScheduled || !IsDue()) return;
    _dialogScheduled = true;
    _messages.Schedule(std::make_shared<meta::CallbackMessage>(
        std::numeric_limits<int>::min(), engine::Guarded(this, [this] { return ShowOffer(); })));
}

// The main screen may have been open for days. The offer must be there before the player can touch anything,
// since it covers the button that he is about to tap.
void RecoverStreakMessageScheduler::OnAppPause(bool isPaused) {
    if (!isPaused && !_dialogs.IsAnyOpened()) Schedule();
}

bool RecoverStreakMessageScheduler::IsDue() const {
    if (!_settings.Get().RestoreProgressDialogEnabled) return false;
    if (_storage.RecoverDialogDate.Value().Date() == _timeProvider.Now().Date()) return false;
    return _service.CanRecoverStreak();
}

// The message may have waited past a win or a midnight. Then there is nothing to offer.
bool RecoverStreakMessageScheduler::ShowOffer() {
    _dialogScheduled = IsDue();
    if (!_dialogScheduled) return false;
    _dialogs.Open<StreakRecoverDialog>(StreakRecoverDialog::Settings(
        engine::Guarded(this, [this](bool restore) { StreakRecoverDialogResultCallback(restore); }),
        _timeProvider.Now().DayOfWeek(), _service.Streaks().back().StreakDays()));
    return true;
}

void RecoverStreakMessageScheduler::StreakRecoverDialogResultCallback(bool restore) {
    if (restore) _service.RecoverStreak();
    _dialogs.Close<StreakRecoverDialog>();
    _storage.RecoverDialogDate.SetValue(_timeProvider.Now());
    _dialogScheduled = false;
}

}  // namespace streaks
