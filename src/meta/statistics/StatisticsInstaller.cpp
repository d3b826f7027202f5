/*
 * Binds the storages, the statistics providers, the services around them and the views of the
 * statistics screen. Providers reach StatisticsManager through IStatisticsProvider, and the kinds
 * of levels reach the aggregator through IAggregatedStatistics, so neither has to name the
 * concrete classes.
 */
#include "meta/statistics/StatisticsInstaller.h"

#include "data/statistics/StatisticsStorage.h"
#include "engine/scene/EnterClass.h"
#include "engine/ui/Image.h"
#include "engine/ui/controls/ScrollView.h"
#include "meta/statistics/CoreLevelStatistics.h"
#include "meta/statistics/CoreLevelStatisticsValidator.h"
#include "meta/statistics/DailyPointService.h"
#include "meta/statistics/GeneralStatistics.h"
#include "meta/statistics/LevelStatisticsAggregator.h"
#include "meta/statistics/LevelsCountAnalyticController.h"
#include "meta/statistics/StatisticsManager.h"
#include "meta/statistics/StatisticsSnapshotProvider.h"
#include "meta/statistics/screen/CoreLevelsStatisticsView.h"
#include "meta/statistics/screen/DailyLevelsStatisticsView.h"
#include "meta/statistics/screen/ItemCommonStatisticsView.h"
#include "meta/statistics/screen/StatisticsHeaderView.h"
#include "meta/statistics/screen/StatisticsItemHeaderView.h"
#include "meta/statistics/screen/StatisticsScreenView.h"
#include "meta/statistics/screen/StatisticsView.h"
#include "ui/activities/EnterActivity.h"
#include "ui/themes/StyleSwitch.h"

namespace statistics {
namespace {

void EnterViews() {
    using engine::EnterClass;
    ui::EnterActivity<StatisticsScreenView>();
    EnterClass<StatisticsView>();
    EnterClass<StatisticsHeaderView>();
    EnterClass<StatisticsItemHeaderView>();
    EnterClass<ItemCommonStatisticsView>();
    EnterClass<CoreLevelsStatisticsView>();
    EnterClass<DailyLevelsStatisticsView>();
    EnterClass<WinPercentageView>();
}

}  // namespace

void StatisticsInstaller::InstallBindings(engine::Container& container) {
    container.Bind<StatisticsStorage>().As<data::ISaveSource>();
    // Not bound as IAggregatedStatistics: the aggregator takes all of those in its constructor and
    // would otherwise depend on itself.
    container.Bind<LevelStatisticsAggregator>().As<IStatisticsProvider>();
    // The second interface makes the aggregator include these levels in its totals; a new kind of
    // level needs both, too.
    container.Bind<CoreLevelStatistics>().As<IStatisticsProvider, IAggregatedStatistics<ILevelStatistics>>();
    container.Bind<CoreLevelStatisticsValidator>().As<data::IRemoteStorageSyncListener>();
    container.Bind<LevelsCountAnalyticController>();
    // Providers other than aggregators are asked in the order of these bindings, which matters if
    // two of them answer for the same interface.
    container.Bind<GeneralStatistics>().As<IStatisticsProvider>();
    container.Bind<StatisticsManager>().As<IStatisticsManager>();
    // One class serves both the cloud and the year recap, so both get the same record of levels.
    container.Bind<StatisticsSnapshotProvider>()
        .As<data::IFirestoreSnapshotProvider, data::ISnapshotConverter,
            data::IScopedSnapshotWriter<data::YearRecapSnapshotScope>,
            data::IScopedSnapshotConverter<data::YearRecapSnapshotScope>>();

    // Daily points have a storage of their own, saved beside StatisticsStorage.
    container.Bind<DailyPointStorage>().As<data::ISaveSource>();
    container.Bind<DailyPointService>().As<data::IRemoteStorageSyncListener>();
    EnterViews();
}

}  // namespace statistics
