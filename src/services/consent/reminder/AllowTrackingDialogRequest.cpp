/*
 * Opens the tracking reminder when the settings, the system's permission and the number of
 * finished levels all allow it. TryShowDialog asks IsDue and opens the dialog; the dialog then
 * calls OnShown, which stores the level count that the next IsDue compares with.
 */
#include "services/consent/reminder/AllowTrackingDialogRequest.h"

#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "services/consent/ConsentPolicy.h"
#include "services/consent/reminder/AllowTrackingDialog.h"
#include "ui/activities/IDialogsManager.h"

namespace consent {

AllowTrackingDialogRequest::AllowTrackingDialogRequest(ui::IDialogsManager& dialogs,
                                                       data::IConfigProvider<IdfaDialogSettings>& settings,
                                                       statistics::IStatisticsManager& statistics,
                                                       data::IDatabase& database, IATTProvider& tracking)
    : _dialogs(dialogs),
      _settings(settings),
      _statistics(statistics),
      _storage(database.Get<IdfaAllowTrackingStorage>()),
      _tracking(tracking) {}

bool AllowTrackingDialogRequest::TryShowDialog() {
    if (!IsDue()) return false;
    _dialogs.Open<AllowTrackingDialog>();
    return true;
}

bool AllowTrackingDialogRequest::IsDue() const {
    const IdfaDialogSettings& settings = _settings.Get();
    // Both questions are needed, since a permission that is not granted need not have been denied
    // by the player.
    if (!settings.Enabled || _tracking.ATTGranted() || !_tracking.ATTDeniedByUser()) return false;
    if (FinishedLevels() < settings.CompleteLevelsToShowIdfa) return false;
    const std::int64_t lastShowLevel = _storage.LastShowLevel;
    // Must come before the cooldown check: the first reminder is due even with OnlyOnce.
    if (lastShowLevel == IdfaAllowTrackingStorage::Never) return true;
    // With a cooldown of 5 and the last reminder at 12 levels, 16 levels give 11 and are too few,
    // while 17 give 12 and are enough.
    return settings.ShowIdfaLevelsCooldown != IdfaDialogSettings::OnlyOnce &&
           FinishedLevels() - settings.ShowIdfaLevelsCooldown >= lastShowLevel;
}

std::int64_t AllowTrackingDialogRequest::FinishedLevels() const {
    return _statistics.Get<statistics::ILevelStatistics>()->FinishedCount();
}

}  // namespace consent
