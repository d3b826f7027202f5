/*
 * A click opens the settings dialog, set up with the position of _pointRectTransform.
 */
#include "game/header/OpenSettingsDialog.h"

#include "meta/settings/appearance/InitSettingsDialogSettings.h"
#include "ui/activities/IDialogsManager.h"

namespace game {

void OpenSettingsDialog::OnClick() {
    _dialogsManager->Open<meta::SettingsDialog>(
        meta::InitSettingsDialogSettings(_pointRectTransform->Position()));
}

}  // namespace game
