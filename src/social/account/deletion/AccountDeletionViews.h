/*
 * Declares the button that begins the deletion and the two dialogs that frame it. The button calls
 * IAccountDeletion, which opens the confirmation with a callback in its data; the dialog hands the
 * player's answer to that callback. The second dialog is shown at the end and runs OkClicked on
 * its button.
 */
#pragma once

#include <functional>

#include "social/account/deletion/IAccountDeletion.h"
#include "ui/activities/WithData.h"
#include "ui/kit/buttons/DisableableButton.h"
#include "ui/localization/LocalizedString.h"

namespace ui {
class InputField;
class LocalizedLabel;
}  // namespace ui

namespace social {

class DeleteAccountButton final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f.Inject(&DeleteAccountButton::_deletion);
    }

    void OnClick() override { _deletion->DeleteAccount(); }

private:
    // Filled in by Fields, which must have run before the first click.
    IAccountDeletion* _deletion = nullptr;
};

struct DeleteAccountConfirmationData final : ui::DialogData {
    // This is called once. Closing the dialog answers no.
    std::function<void(bool)> ConfirmationCallback;
};

// Lets the player delete the account only after he has typed a word, letter for letter.
class DeleteAccountConfirmationDialog final : public ui::DialogWith<DeleteAccountConfirmationData> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_deleteButton", &DeleteAccountConfirmationDialog::_deleteButton);
        f("_cancelButton", &DeleteAccountConfirmationDialog::_cancelButton);
        f("_input", &DeleteAccountConfirmationDialog::_input);
        f("_description", &DeleteAccountConfirmationDialog::_description);
        f("_word", &DeleteAccountConfirmationDialog::_word);
    }

    void OnWillShow() override;
    // Covers a dialog that closes with neither button clicked. After a click on delete the
    // callback has been taken already, so this no reaches nobody.
    void OnWillHide() override { Answer(false); }

private:
    // Sets both the enabled and the active state of the button, which have to agree.
    void AllowDeleting(bool isAllowed);
    void Answer(bool isConfirmed);

    engine::Ref<ui::DisableableButton> _deleteButton;
    engine::Ref<ui::BaseButton> _cancelButton;
    engine::Ref<ui::InputField> _input;
    engine::Ref<ui::LocalizedLabel> _description;
    // Both shown in the description and compared with the input, so the player is asked for the
    // same word that is checked.
    ui::LocalizedString _word;
};

struct AccountDeletedData final : ui::DialogData {
    // May be empty; the button then has no handler from this dialog.
    std::function<void()> OkClicked;
};

// Says goodbye. Its button is the only way on.
class AccountDeletedDialog final : public ui::DialogWith<AccountDeletedData> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_okButton", &AccountDeletedDialog::_okButton);
    }

    void OnWillShow() override;
    // Answers true without closing anything, so going back does not get past the dialog.
    bool Back() override { return true; }

private:
    engine::Ref<ui::BaseButton> _okButton;
};

}  // namespace social
