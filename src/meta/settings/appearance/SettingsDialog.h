#pragma once

#include "game/play/LevelTimerRoutine.h"
#include "meta/settings/appearance/InitSettingsDialogSettings.h"
#include "ui/activities/WithData.h"

namespace meta {

class SettingsPanelView;

// The small dialog in which the player chooses the theme and the size of the digits while he plays.
class SettingsDialog final : public ui::DialogWith<InitSettingsDialogSettings>,
                             public game::ILevelTimerUpdatePermission {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_settingsPanelView", &SettingsDialog::_settingsPanelView);
    }

    void OnData() override;

private:
    engine::Ref<SettingsPanelView> _settingsPanelView;
};

}  // namespace meta
