/*
 * Opens the settings dialog at the world position that the marker node has at the moment of the
 * tap.
 */
#include "meta/settings/appearance/OpenSettingsDialog.h"

#include "meta/settings/appearance/InitSettingsDialogSettings.h"
#include "ui/activities/IDialogsManager.h"

namespace meta {

void OpenSettingsDialog::OnClick() {
    _dialogsManager->Open<SettingsDialog>(InitSettingsDialogSettings(_pointRectTransform->Position()));
}

}  // namespace meta
