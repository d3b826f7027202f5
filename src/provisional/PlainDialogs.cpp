/*
 * Ties the buttons of a dialog to Choose, by their index, only while it is shown. The two dialogs
 * close themselves whichever button is pressed.
 */
#include "provisional/PlainDialogs.h"

#include "ui/activities/EnterActivity.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/buttons/BaseButton.h"

using namespace engine;

namespace provisional {

void PlainDialog::OnWillShow() {
    for (int i = 0; i < std::ssize(_buttons); ++i) {
        // The index is captured by value, so the third button keeps calling Choose(2).
        _buttons[static_cast<std::size_t>(i)]->OnClickEvent.Subscribe(this, [this, i] { Choose(i); });
    }
}

void PlainDialog::OnWillHide() {
    // Undoes OnWillShow, so that showing the dialog again does not add to old subscriptions.
    for (const Ref<ui::BaseButton>& button : _buttons) button->OnClickEvent.Unsubscribe(this);
}

void EnterPlainDialogs() {
    ui::EnterActivity<game::HowToPlaySudokuDialog>();
    ui::EnterActivity<game::HowToPlayDailyDialog>();
}

}  // namespace provisional

namespace game {

void HowToPlaySudokuDialog::Choose(int) {
    Dialogs->Close<HowToPlaySudokuDialog>();
}
void HowToPlayDailyDialog::Choose(int) {
    Dialogs->Close<HowToPlayDailyDialog>();
}

}  // namespace game
