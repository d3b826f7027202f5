/*
 * Moves the panel to the world position that came with the dialog's data.
 */
#include "meta/settings/appearance/SettingsDialog.h"

#include "engine/scene/Node.h"
#include "meta/settings/appearance/SettingsPanelView.h"

namespace meta {

void SettingsDialog::OnData() {
    _settingsPanelView->GetNode().SetPosition(Data().Position);
}

}  // namespace meta
