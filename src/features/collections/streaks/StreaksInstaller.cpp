/*
 * Wires the streaks into the container: settings and rewards first, then the rules, the stored
 * history and the views. Classes that keep state are bound under several interfaces, and their
 * users rely on meeting the same object behind each. `StreakService` takes the storage that
 * `BindRecord` binds further down, so nothing should be resolved before `InstallBindings` ends.
 */
#include "features/collections/streaks/StreaksInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "engine/scene/BindAsset.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/collections/streaks/StreakService.h"
#include "features/collections/streaks/StreaksAchievementHandler.h"
#include "features/collections/streaks/StreaksCheatsBuilder.h"
#include "features/collections/streaks/StreaksFeatureActivator.h"
#include "features/collections/streaks/StreaksRewardsConfig.h"
#include "features/collections/streaks/record/StreakDataSerializer.h"
#include "features/collections/streaks/record/StreakSnapshotProvider.h"
#include "features/collections/streaks/record/StreaksDataStorage.h"
#include "features/collections/streaks/restore/RecoverStreakMessageScheduler.h"
#include "features/collections/streaks/restore/StreakRecoverDialog.h"
#include "features/collections/streaks/screen/CalendarScrollView.h"
#include "features/collections/streaks/screen/StreakCalendarView.h"
#include "features/collections/streaks/screen/StreakRewardsScroll.h"
#include "features/collections/streaks/screen/StreakScrollPageIndicator.h"
#include "features/collections/streaks/screen/StreaksScreenView.h"
#include "features/collections/streaks/toast/StreakToastController.h"
#include "features/collections/streaks/toast/StreakToastView.h"
#include "features/collections/streaks/views/StreakCounterView.h"
#include "features/collections/streaks/views/StreakProgressBarView.h"
#include "features/collections/streaks/views/StreaksWidget.h"
#include "services/ads/BattleOfferButton.h"
#include "ui/activities/EnterActivity.h"

namespace streaks {
namespace {

// The parts build on each other: the serializer turns the history into text, the data storage
// keeps that text in `StreaksStorage`, and the snapshot provider carries it to the cloud and back.
void BindRecord(engine::Container& container) {
    container.Bind<StreaksStorage>().As<data::ISaveSource>();
    container.Bind<StreakDataSerializer>().As<IStreakDataSerializer>();
    // Both interfaces must lead to one object. A snapshot sets the text through the serialized one
    // and drops the cached list; a second object would go on serving its old list to the service.
    container.Bind<StreaksDataStorage>().As<IStreaksDataStorage, IStreaksSerializedDataStorage>();
    container.Bind<StreakSnapshotProvider>().As<data::IFirestoreSnapshotProvider, data::ISnapshotConverter>();
}

// Binds what the player sees, along with the scheduler that decides when the offer to restore a
// streak appears.
void BindViews(engine::Container& container) {
    engine::BindAsset<StreakDayViewConfigs>(container, "settings/StreakDayViewConfigs");
    engine::BindAsset<StreakCalendarDayViewConfigs>(container, "settings/StreakCalendarDayViewConfigs");
    container.Bind<StreakCalendarInfoProvider>().As<ICalendarInfoProvider>();
    // `Schedule` and the pause listener share `_dialogScheduled` and `_declinedDate`. With two
    // objects, each could put its own offer in the queue on the same day.
    container.Bind<RecoverStreakMessageScheduler>()
        .As<IRecoverStreakMessageScheduler, core::IAppPauseListener>();
    container.Bind<StreakToastController>().Eager();
    container.Bind<StreaksInsertFirstToastInsertionPolicy>().Eager();
    container.Bind<StreaksWidgetController>();

    ui::EnterActivity<StreaksScreenView>();
    ui::EnterActivity<StreakTutorialScreenView>();
    // The scheduler opens and closes this dialog by its type.
    ui::EnterActivity<StreakRecoverDialog>();
    engine::EnterClass<StreaksWidget>();
    engine::EnterClass<StreakCounterView>();
    engine::EnterClass<StreakCounterLocalize>();
    engine::EnterClass<StreakProgressBarView>();
    engine::EnterClass<StreakDayView>();
    engine::EnterClass<StreakToastView>();
    engine::EnterClass<StreakCheckboxDayAnimation>();
    engine::EnterClass<StreakRankInfoView>();
    engine::EnterClass<CalendarScrollView>();
    engine::EnterClass<CalendarPageButtonView>();
    engine::EnterClass<StreakCalendarView>();
    engine::EnterClass<CalendarTitleView>();
    engine::EnterClass<CalendarDayView>();
    engine::EnterClass<StreakRewardsScroll>();
    engine::EnterClass<StreakRewardsListAdapter>();
    engine::EnterClass<StreakRewardView>();
    engine::EnterClass<StreakScrollPageIndicator>();
    engine::EnterClass<StreakPageDot>();
}

}  // namespace

void StreaksInstaller::InstallBindings(engine::Container& container) {
    // Both switches are false until a config is parsed, so the feature stays inactive until then,
    // even if it was unlocked.
    data::BindRemoteConfig<StreaksSettings>(container, "streaks_settings");
    engine::BindAsset<StreaksRewardsConfig>(container, "settings/StreaksRewardsConfig");
    // The object that hears `OnAppLoaded` must be the one that others reach as `IStreakService`,
    // since they subscribe to its `StreakUpdated`.
    container.Bind<StreakService>().As<IStreakService, core::IAppLoadedListener>();
    // `StreakService::Available` asks `IFeaturesActivator` for this class by type and does not
    // take it directly.
    container.Bind<StreaksFeatureActivator>().As<core::IFeatureActivator>();
    container.Bind<StreaksAchievementHandler>().As<achievements::IAchievementsHandler>();
    container.Bind<StreaksCheatsBuilder>().As<cheats::ICheatsBuilder>();
    BindRecord(container);
    BindViews(container);
}

}  // namespace streaks
