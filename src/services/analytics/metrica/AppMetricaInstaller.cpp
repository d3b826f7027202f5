/*
 * Binds the account settings, the activator and the manager of AppMetrica in the container.
 */
#include "services/analytics/metrica/AppMetricaInstaller.h"

#include "engine/scene/BindAsset.h"
#include "services/analytics/metrica/AppMetricaActivator.h"
#include "services/analytics/metrica/AppMetricaManager.h"

namespace analytics {

void AppMetricaInstaller::InstallBindings(engine::Container& container) {
    engine::BindAsset<AppMetricaAccount>(container, "settings/AppMetricaAccount");
    // The activator does its work in its constructor and neither class bound beside it asks for
    // it, hence `Eager`.
    container.Bind<AppMetricaActivator>().Eager();
    container.Bind<AppMetricaManager>()
        .As<IAppMetricaManager, core::IAsyncLoadable, core::IAppPauseListener, IAnalyticsSink>();
}

}  // namespace analytics
