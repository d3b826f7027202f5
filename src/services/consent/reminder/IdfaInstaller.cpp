/*
 * Registers the reminder's component and dialog with the engine, and binds its services, storage
 * and remote settings.
 */
#include "services/consent/reminder/IdfaInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "services/consent/reminder/AllowTrackingDialog.h"
#include "services/consent/reminder/AllowTrackingDialogRequest.h"
#include "services/consent/reminder/IdfaAnalytics.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/buttons/BaseButton.h"

namespace consent {

void IdfaInstaller::InstallBindings(engine::Container& container) {
    engine::EnterClass<AllowTrackingDescription>();
    ui::EnterActivity<AllowTrackingDialog>();

    // The dialog needs the type itself; as a listener it can finish a trip to the settings during
    // which the game was ended.
    container.Bind<IdfaAnalytics>().AsSelf().As<core::IAppLoadedListener>();
    container.Bind<IdfaAllowTrackingStorage>().As<data::ISaveSource>();
    // The dialog calls OnShown on the type itself, while other code can use the interface.
    container.Bind<AllowTrackingDialogRequest>().AsSelf().As<IIdfaAllowTrackingDialogRequest>();
    data::BindRemoteConfig<IdfaDialogSettings>(container, "idfa_dialog_settings");
}

}  // namespace consent
