/*
 * Binds the message scheduler and the dialog priorities, which come from the remote config under
 * the key "dialogs_priority_settings".
 */
#include "meta/messages/MessagesInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "meta/messages/DialogsPrioritySettings.h"
#include "meta/messages/MessagesScheduler.h"

namespace meta {

void MessagesInstaller::InstallBindings(engine::Container& container) {
    data::BindRemoteConfig<DialogsPrioritySettings>(container, "dialogs_priority_settings");
    container.Bind<MessagesScheduler>();
}

}  // namespace meta
