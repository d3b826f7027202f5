/*
 * Joins the rules of the reminder with its stored state. Callers try to show it through
 * TryShowDialog, the dialog confirms with OnShown, and both steps use the same count of finished
 * levels.
 */
#pragma once

#include "services/consent/reminder/IdfaAllowTrackingStorage.h"
#include "services/consent/reminder/IdfaDialogSettings.h"
#include "services/consent/tracking/IIdfaAllowTrackingDialogRequest.h"

namespace statistics {
class IStatisticsManager;
}
namespace ui {
class IDialogsManager;
}

namespace consent {

class IATTProvider;

// Decides whether the reminder is due.
class AllowTrackingDialogRequest final : public IIdfaAllowTrackingDialogRequest {
public:
    AllowTrackingDialogRequest(ui::IDialogsManager& dialogs,
                               data::IConfigProvider<IdfaDialogSettings>& settings,
                               statistics::IStatisticsManager& statistics, data::IDatabase& database,
                               IATTProvider& tracking);

    // Returns true if the dialog was told to open, and false if the reminder is not due and
    // nothing was done.
    bool TryShowDialog() override;
    // The next reminder is counted from now.
    void OnShown() { _storage.LastShowLevel.SetValue(FinishedLevels()); }

private:
    // Changes nothing, so it may be asked repeatedly; the cooldown starts with OnShown.
    bool IsDue() const;
    std::int64_t FinishedLevels() const;

    ui::IDialogsManager& _dialogs;
    data::IConfigProvider<IdfaDialogSettings>& _settings;
    statistics::IStatisticsManager& _statistics;
    IdfaAllowTrackingStorage& _storage;
    IATTProvider& _tracking;
};

}  // namespace consent
