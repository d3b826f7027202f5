/*
 * Moves the settings panel to the position in the incoming data; other kinds of data leave it in
 * place.
 */
#include "meta/settings/SettingsDialog.h"

#include "engine/scene/Node.h"
#include "meta/settings/SettingsPanelView.h"

namespace meta {

void SettingsDialog::OnNewData(const ui::ActivityDataPtr& data) {
    if (const auto* settings = dynamic_cast<const InitSettingsDialogSettings*>(data.get())) {
        _settingsPanelView->GetNode().SetPosition(settings->Position);
    }
}

}  // namespace meta
