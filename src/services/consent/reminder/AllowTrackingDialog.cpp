/*
 * Runs the dialog that sends the player to the system's settings. Showing it first notes the
 * reminder as shown, then connects the buttons and the pause event. Both the way out and the way
 * back pass through the analytics, whose answer decides whether the dialog closes.
 */
#include "services/consent/reminder/AllowTrackingDialog.h"

#include "core/device/AppSettingsProvider.h"
#include "engine/app/Application.h"
#include "services/consent/reminder/AllowTrackingDialogRequest.h"
#include "services/consent/reminder/IdfaAnalytics.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/themes/IThemesManager.h"

namespace consent {

void AllowTrackingDescription::UpdateView() {
    const std::string color = _themes->GetValue<engine::Color>(_highlight.Place()).ToHex();
    _text->SetText(_format.GetFormatted({"<color=#" + color + ">", "</color>"}));
}

void AllowTrackingDialog::OnWillShow() {
    _request->OnShown();
    _settingsButton->OnClickEvent.Subscribe(Showing(), [this] { OpenAppSettings(); });
    _closeButton->OnClickEvent.Subscribe(Showing(), [this] { CloseDialog(); });
    _application->Paused.Subscribe(Showing(), [this](bool isPaused) {
        // The order matters: OnReturn clears the stored mark, so it must not run when the game is
        // being left.
        if (!isPaused && _analytics->OnReturn()) CloseDialog();
    });
}

void AllowTrackingDialog::OpenAppSettings() {
    // Stored before leaving, so that OnAppLoaded finds the mark if the game is ended meanwhile.
    _analytics->OnSettingsOpen();
    core::AppSettingsProvider::OpenAppSettings();
}

void AllowTrackingDialog::CloseDialog() {
    _dialogs->Close<AllowTrackingDialog>();
}

}  // namespace consent
