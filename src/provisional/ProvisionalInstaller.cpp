#include "provisional/ProvisionalInstaller.h"

#include "data/settings/LevelsSettings.h"
#include "data/settings/LivesSettings.h"
#include "engine/container/Container.h"
#include "provisional/ForgetfulLevelsHistory.h"
#include "provisional/NoStatistics.h"
#include "provisional/ShippedSettings.h"
#include "provisional/SilentAnalytics.h"
#include "services/analytics/AnalyticEvent.h"

namespace provisional {

void ProvisionalInstaller::InstallBindings(engine::Container& container) {
    container.Bind<ShippedSettings>().As<data::IRemoteConfigsManager, core::IAsyncLoadable>();
    container.Bind<ShippedConfig<data::LevelsSettings>>().As<data::IConfigProvider<data::LevelsSettings>>();
    container.Bind<ShippedConfig<data::LivesSettings>>().As<data::IConfigProvider<data::LivesSettings>>();
    container.Bind<analytics::AnalyticEvents>();
    container.Bind<SilentAnalytics>().As<analytics::IAnalyticsManager>();
    container.Bind<NoStatistics>().As<statistics::IStatisticsManager, statistics::IStatisticsProvider>();
    container.Bind<ForgetfulLevelsHistory>().As<meta::ILevelsHistoryService>();
}

}  // namespace provisional
