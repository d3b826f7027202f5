/*
 * Runs the two dialogs of the account deletion. Each showing of the first starts with an empty
 * input and a locked delete button, which typing the right word unlocks.
 */
#include "social/account/deletion/AccountDeletionViews.h"

#include <utility>

#include "engine/ui/controls/TextInput.h"
#include "ui/kit/inputs/InputField.h"
#include "ui/localization/LocalizedLabel.h"

namespace social {

void DeleteAccountConfirmationDialog::OnWillShow() {
    _input->Input().SetText("");
    _description->SetFormat({"<font=\"RobotoBold SDF\">", _word.Value(), "</font>"});
    AllowDeleting(false);
    // Compared exactly and anew at each change: if the word is "DELETE", then "delete" or "DELETE
    // " leaves the button locked, and deleting a letter locks it again.
    _input->ValueChanged.Subscribe(Showing(),
                                   [this](const std::string& text) { AllowDeleting(text == _word.Value()); });
    _deleteButton->OnClickEvent.Subscribe(Showing(), [this] { Answer(true); });
    _cancelButton->OnClickEvent.Subscribe(Showing(), [this] { Answer(false); });
}

void DeleteAccountConfirmationDialog::AllowDeleting(bool isAllowed) {
    _deleteButton->SetEnabled(isAllowed);
    _deleteButton->IsActive = isAllowed;
}

// The callback is taken first, since it may close the dialog, which answers again.
void DeleteAccountConfirmationDialog::Answer(bool isConfirmed) {
    if (const auto callback = std::exchange(Data().ConfirmationCallback, nullptr)) callback(isConfirmed);
}

void AccountDeletedDialog::OnWillShow() {
    // An empty callback is not subscribed, since calling it would throw.
    if (Data().OkClicked) _okButton->OnClickEvent.Subscribe(Showing(), Data().OkClicked);
}

}  // namespace social
