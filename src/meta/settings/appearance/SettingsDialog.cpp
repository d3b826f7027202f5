#include "meta/settings/appearance/SettingsDialog.h"

#include "engine/scene/Node.h"
#include "meta/settings/appearance/SettingsPanelView.h"

namespace meta {

void SettingsDialog::OnNewData(const ui::ActivityDataPtr& data) {
    if (const auto* settings = dynamic_cast<const InitSettingsDialogSettings*>(data.get())) {
        _settingsPanelView->GetNode().SetPosition(settings->Position);
    }
}

}  // namespace meta
