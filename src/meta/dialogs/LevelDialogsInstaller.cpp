/*
 * Enters the level views and dialogs by type, then binds the settings of the confirmations to
 * their remote key.
 */
#include "meta/dialogs/LevelDialogsInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "engine/ui/Label.h"
#include "meta/dialogs/LeaveLevelConfirmationDialog.h"
#include "meta/dialogs/LevelConfirmationSettings.h"
#include "meta/dialogs/LevelDataView.h"
#include "meta/dialogs/PauseDialog.h"
#include "meta/dialogs/StartLevelConfirmationDialog.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"

namespace meta {

using namespace engine;

void LevelDialogsInstaller::InstallBindings(Container& container) {
    EnterClass<ComplexityTextView>();
    EnterClass<LeaveLevelConfirmationStateSwitch>();
    EnterClass<LivesTextView>();
    EnterClass<TimeTextView>();
    ui::EnterActivity<LeaveLevelConfirmationDialog>();
    ui::EnterActivity<PauseDialog>();
    ui::EnterActivity<StartLevelConfirmationDialog>();
    // The settings come as JSON, which LevelConfirmationSettings::Parse reads into two flags. Both
    // start as false. The key is plain text here, so a typo in it would not stop the build.
    data::BindRemoteConfig<LevelConfirmationSettings>(container, "level_confirmation_settings");
}

}  // namespace meta
