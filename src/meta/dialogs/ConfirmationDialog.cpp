#include "meta/dialogs/ConfirmationDialog.h"

#include "ui/activities/IDialogsManager.h"
#include "ui/kit/buttons/BaseButton.h"

namespace meta {

void ConfirmationDialog::OnWillShow() {
    _confirmButton->OnClickEvent.Subscribe(Showing(), [this] { OnConfirmClicked(); });
    _returnButton->OnClickEvent.Subscribe(Showing(), [this] { OnReturnClicked(); });
}

// The action may close this dialog or open another one above it.
void ConfirmationDialog::OnConfirmClicked() {
    if (!_action) return;
    if (*_action) (*_action)();
    ReportConfirmed(*_analytics);
    _dialogsManager->Close(_type);
}

void ConfirmationDialog::OnReturnClicked() {
    _dialogsManager->Close(_type);
}

}  // namespace meta
