/*
 * Turns a click into one call on the screens or dialogs manager, without waiting for the screen or
 * dialog to appear or go.
 */
#include "ui/activities/ActivityButtons.h"

#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IScreensManager.h"

namespace ui {

void ChangeScreenButton::OnClick() {
    if (_back) {
        _screensManager->Back();
    } else {
        _screensManager->Open(_type.Type(), GetData(), {.LaunchMode = _openMode});
    }
}

void OpenDialogButton::OnClick() {
    _dialogsManager->Open(_typeDialog.Type(), {}, {});
}

void CloseButtonDialog::OnClick() {
    _dialogsManager->CloseCurrent();
}

}  // namespace ui
