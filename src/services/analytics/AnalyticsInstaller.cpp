/*
 * Registers the event cache and the manager, the latter under its interface, which is what event
 * classes ask for.
 */
#include "services/analytics/AnalyticsInstaller.h"

#include "services/analytics/AnalyticEvent.h"
#include "services/analytics/AnalyticsManager.h"

namespace analytics {

void AnalyticsInstaller::InstallBindings(engine::Container& container) {
    container.Bind<AnalyticEvents>();
    container.Bind<AnalyticsManager>().As<IAnalyticsManager>();
}

}  // namespace analytics
