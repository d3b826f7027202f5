/*
 * Binds the remote settings that order the dialogs, under the name "dialogs_priority_settings",
 * and the scheduler that shows waiting messages.
 */
#include "ui/messages/MessagesInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "ui/messages/DialogsPrioritySettings.h"
#include "ui/messages/MessagesScheduler.h"

namespace ui {

void MessagesInstaller::InstallBindings(engine::Container& container) {
    data::BindRemoteConfig<DialogsPrioritySettings>(container, "dialogs_priority_settings");
    container.Bind<MessagesScheduler>();
}

}  // namespace ui
