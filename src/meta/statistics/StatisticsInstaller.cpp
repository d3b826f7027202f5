#include "meta/statistics/StatisticsInstaller.h"

#include "engine/container/Container.h"
#include "meta/statistics/CoreLevelStatistics.h"
#include "meta/statistics/CoreLevelStatisticsValidator.h"
#include "meta/statistics/DailyPointService.h"
#include "meta/statistics/GeneralStatistics.h"
#include "meta/statistics/LevelStatisticsAggregator.h"
#include "meta/statistics/LevelsCountAnalyticController.h"
#include "meta/statistics/StatisticsManager.h"
#include "meta/statistics/StatisticsSnapshotProvider.h"
#include "meta/statistics/StatisticsStorage.h"

namespace statistics {

void StatisticsInstaller::InstallBindings(engine::Container& container) {
    container.Bind<StatisticsStorage>().As<data::ISaveSource>();
    container.Bind<LevelStatisticsAggregator>().As<IStatisticsProvider>();
    container.Bind<CoreLevelStatistics>().As<IStatisticsProvider, IAggregatedStatistics<ILevelStatistics>>();
    container.Bind<CoreLevelStatisticsValidator>().As<social::IRemoteStorageSyncListener>();
    container.Bind<LevelsCountAnalyticController>();
    container.Bind<GeneralStatistics>().As<IStatisticsProvider>();
    container.Bind<StatisticsManager>().As<IStatisticsManager>();
    container.Bind<StatisticsSnapshotProvider>()
        .As<data::IFirestoreSnapshotProvider, data::ISnapshotConverter>();

    container.Bind<DailyPointStorage>().As<data::ISaveSource>();
    container.Bind<DailyPointService>().As<social::IRemoteStorageSyncListener>();
}

}  // namespace statistics
