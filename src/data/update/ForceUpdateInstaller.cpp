/*
 * Registers the dialog and the widget by type, ties the settings to the config key
 * `force_update_settings` and binds the two classes that act on them.
 */
#include "data/update/ForceUpdateInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "data/update/ForceUpdateDialog.h"
#include "data/update/ForceUpdateHandler.h"
#include "data/update/ForceUpdateWidgetController.h"
#include "ui/activities/EnterActivity.h"

namespace data {

void ForceUpdateInstaller::InstallBindings(engine::Container& container) {
    ui::EnterActivity<ForceUpdateDialog>();
    engine::EnterClass<ForceUpdateWidget>();
    BindRemoteConfig<ForceUpdateSettings>(container, "force_update_settings");
    // Bound under the interface, so that loading code need not know this class.
    container.Bind<ForceUpdateHandler>().As<core::IAsyncLoadable>();
    container.Bind<ForceUpdateWidgetController>();
}

}  // namespace data
