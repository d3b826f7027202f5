/*
 * Registers the attribution services in the container, together with the interfaces under which
 * the rest of the game finds them. The conversion data bindings come from their own installer,
 * which runs first.
 */
#include "services/analytics/attribution/AttributionInstaller.h"

#include "engine/scene/BindAsset.h"
#include "services/analytics/attribution/AppsFlyerConversionDataComponent.h"
#include "services/analytics/attribution/AppsFlyerDeepLinksGenerator.h"
#include "services/analytics/attribution/AppsFlyerDeepLinksManager.h"
#include "services/analytics/attribution/AppsflyerConfig.h"
#include "services/analytics/attribution/AppsflyerManager.h"
#include "services/analytics/attribution/ConversionDataInstaller.h"
#include "services/analytics/attribution/GeneralAnalytics.h"

namespace analytics {

void AttributionInstaller::InstallBindings(engine::Container& container) {
    ConversionDataInstaller().InstallBindings(container);
    engine::BindAsset<AppsflyerConfig>(container, "settings/AppsflyerConfig");
    container.Bind<AppsflyerManager>().As<IAppsflyerManager, core::IAsyncLoadable, IAnalyticsSink>();
    container.Bind<AppsflyerComponents>();
    container.Bind<AppsFlyerConversionDataComponent>().As<IAppsflyerComponent>();
    // Two interfaces are needed because the manager is called twice: Init subscribes it to links
    // when the service starts, and OnAppLoaded releases a link held back during loading.
    container.Bind<AppsFlyerDeepLinksManager>().As<IAppsflyerComponent, core::IAppLoadedListener>();
    container.Bind<AppsFlyerDeepLinksGenerator>().As<core::IDeepLinksGenerator>();
    container.Bind<GeneralAnalytics>().As<core::IAppLoadedListener>();
}

}  // namespace analytics
