/*
 * Registers everything the daily levels need with the container: configs, storage, logic, rewards,
 * snapshots and views. InstallBindings binds the core classes itself and leaves the rest to one
 * helper for each area. Most classes are bound to interfaces through which other systems find
 * them, and some also to their own type. A new daily class belongs in the helper of its area.
 */
#include "meta/daily/DailyInstaller.h"

#include "core/time/TimerView.h"
#include "data/settings/DataShellRemoteConfig.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/render/Sprite.h"
#include "engine/scene/BindAsset.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/ScrollView.h"
#include "features/collections/trophies/TrophiesTab.h"
#include "meta/daily/DailyCheatsBuilder.h"
#include "meta/daily/DailyConfig.h"
#include "meta/daily/DailyInfo.h"
#include "meta/daily/DailyLevelsFeatureActivator.h"
#include "meta/daily/DailyManager.h"
#include "meta/daily/DailyStatistics.h"
#include "meta/daily/DailyVibrations.h"
#include "meta/daily/cloud/DailySnapshotProvider.h"
#include "meta/daily/cloud/DailyStatisticsSnapshotProvider.h"
#include "meta/daily/levels/DailyLevelsData.h"
#include "meta/daily/levels/DailyLevelsHelper.h"
#include "meta/daily/levels/DailyLevelsLoader.h"
#include "meta/daily/medals/DailyTrophiesPanel.h"
#include "meta/daily/medals/YearItemView.h"
#include "meta/daily/mode/DailyGameMode.h"
#include "meta/daily/mode/DailyLevelComponentConverter.h"
#include "meta/daily/rewards/DailyAchievementHandlers.h"
#include "meta/daily/rewards/DailyTrophiesProvider.h"
#include "meta/daily/screen/ButtonView.h"
#include "meta/daily/screen/CalendarView.h"
#include "meta/daily/screen/CalendarsView.h"
#include "meta/daily/screen/CompleteDailyDialogs.h"
#include "meta/daily/screen/DailyScreenView.h"
#include "meta/daily/screen/DayView.h"
#include "meta/daily/screen/DaysView.h"
#include "ui/activities/EnterActivity.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/ThemeComponents.h"

namespace daily {

using namespace engine;

namespace {

// Two remote configs and one asset feed the levels. The quoted keys are the names under which the
// remote values are looked up, so they must match the remote side.
void BindLevels(Container& container) {
    data::BindRemoteConfig<DailySettings>(container, "daily_settings");
    data::BindRemoteConfig<DailyLevelsSettings>(container, "daily_levels_settings");
    BindAsset<DailyLevelInfosConfig>(container, "settings/DailyLevelInfosConfig");
    container.Bind<DailyLevelsData>();
    container.Bind<DailyLevelsHelper>();
    // The loader is wanted in two ways: by its own type, and as one of the things that load
    // asynchronously.
    container.Bind<DailyLevelsLoader>().AsSelf().As<core::IAsyncLoadable>();
    container.Bind<DailyLevelComponentConverter>().As<model::ILevelJsonConverter>();
    container.Bind<DailyGameContextSettingsProvider>().As<game::IGameContextSettingsProvider>();
}

// Medals have two providers with separate interfaces, one of them for snapshots. Each is also
// bound to its own type, for code that needs that very class.
void BindRewards(Container& container) {
    container.Bind<DailyTrophiesProvider>().AsSelf().As<trophies::ITrophyProvider>();
    container.Bind<SnapshotDailyTrophiesProvider>().AsSelf().As<trophies::ISnapshotTrophyProvider>();
    container.Bind<DailySudokuAchievementHandler>().As<achievements::IAchievementsHandler>();
    // Unlike the handler above, this one also listens for the sync of the remote storage, so it
    // takes part when stored data may have been replaced.
    container.Bind<DailyRecordAchievementHandler>()
        .As<achievements::IAchievementsHandler, data::IRemoteStorageSyncListener>();
}

// The two aliases shorten the writer and converter interfaces of the year recap scope, which
// differ from the general snapshot interfaces only in being tied to that scope.
void BindSnapshots(Container& container) {
    using RecapWriter = data::IScopedSnapshotWriter<data::YearRecapSnapshotScope>;
    using RecapConverter = data::IScopedSnapshotConverter<data::YearRecapSnapshotScope>;
    container.Bind<DailySnapshotComparer>().As<data::ISnapshotComparer>();
    // This provider serves both worlds: the general snapshots of Firestore and those of the year
    // recap.
    container.Bind<DailyStatisticsSnapshotProvider>()
        .As<data::IFirestoreSnapshotProvider, data::ISnapshotConverter, RecapWriter, RecapConverter>();
    // The days themselves go only into the general snapshots; the recap has its own provider
    // below.
    container.Bind<DailySnapshotProvider>()
        .AsSelf()
        .As<data::IFirestoreSnapshotProvider, data::ISnapshotConverter>();
    container.Bind<DailyYearRecapSnapshotProvider>().As<RecapWriter, RecapConverter>();
}

// The screen and the two dialogs are entered as activities, and the parts placed inside such views
// as plain classes. A view added to the calendar or the medals needs its line here as well.
void EnterViews() {
    ui::EnterActivity<DailyScreenView>();
    ui::EnterActivity<CompleteDayDailyDialog>();
    ui::EnterActivity<CompleteMonthDailyDialog>();
    EnterClass<CalendarsView>();
    EnterClass<MoveButton>();
    EnterClass<CalendarView>();
    EnterClass<TitleCalendarView>();
    EnterClass<DailyTrophyView>();
    EnterClass<DaysView>();
    EnterClass<DayView>();
    EnterClass<ButtonView>();
    EnterClass<PlayGameButton>();
    EnterClass<ContinueGameButton>();
    EnterClass<AwaitNewSudokuView>();
    EnterClass<DailyTrophiesPanel>();
    EnterClass<YearsView>();
    EnterClass<YearItemView>();
    EnterClass<MonthItemView>();
}

}  // namespace

void DailyInstaller::InstallBindings(Container& container) {
    // The path is relative to the assets and has no extension: it stands for
    // assets/settings/DailyConfig.xml.
    BindAsset<DailyConfig>(container, "settings/DailyConfig");
    container.Bind<DailyStorage>().As<data::ISaveSource>();
    // No interface is named, so the calendar is asked for by its own type.
    container.Bind<DailyInfo>();
    // The daily numbers are offered twice: as statistics of their own and as a share of the level
    // statistics that are added up over several sources.
    container.Bind<DailyStatistics>()
        .As<statistics::IStatisticsProvider,
            statistics::IAggregatedStatistics<statistics::ILevelStatistics>>();
    // The manager also hears when the app has loaded and when the remote storage has synced. Other
    // classes, such as the cheats builder, know it only as IDailyManager.
    container.Bind<DailyManager>()
        .As<data::IDailyManager, core::IAppLoadedListener, data::IRemoteStorageSyncListener>();
    container.Bind<DailyLevelsFeatureActivator>().As<core::IFeatureActivator>();
    container.Bind<DailyVibrationPlayer>().As<core::IVibrationPlayer>();
    container.Bind<DailyCheatsBuilder>().As<cheats::ICheatsBuilder>();
    BindLevels(container);
    BindRewards(container);
    BindSnapshots(container);
    EnterViews();
}

}  // namespace daily
