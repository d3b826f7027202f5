/*
 * Turns a press of the button into the end of `Show`: `CloseDialog` calls `ContinueClicked`, on
 * which `Ask` waits, and closes the dialog.
 */
#include "services/consent/tracking/PreAttDialog.h"

#include "services/consent/terms/TermsOfUseDialog.h"
#include "ui/activities/Ask.h"
#include "ui/kit/buttons/BaseButton.h"

namespace consent {

using namespace engine;

void PreAttDialog::OnWillShow() {
    _continue->OnClickEvent.Subscribe(Showing(), [this] { CloseDialog(); });
}

void PreAttDialog::CloseDialog() {
    // The callback may be empty, and calling an empty `std::function` throws.
    if (Data().ContinueClicked) Data().ContinueClicked();
    _dialogs->Close<PreAttDialog>();
}

Task<> PreAttDialogProvider::Show() {
    co_await ui::Ask<PreAttDialog>(_dialogs, &PreAttDialogSettings::ContinueClicked, {}, OverLoadingScreen);
    co_await _dialogs.CloseAsync<PreAttDialog>();
}

}  // namespace consent
