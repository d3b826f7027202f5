#include "provisional/ProvisionalInstaller.h"

#include "engine/scene/Library.h"
#include "engine/ui/Label.h"
#include "features/collections/AchievementsStorage.h"
#include "meta/levelsets/LevelSetsConfig.h"
#include "provisional/AttributionId.h"
#include "provisional/ForgetfulLevelsHistory.h"
#include "provisional/NoFriends.h"
#include "provisional/NoStreaks.h"
#include "provisional/NoTimedEvents.h"
#include "provisional/QuietGame.h"
#include "provisional/QuietHub.h"
#include "provisional/QuietResult.h"
#include "provisional/ShortAds.h"
#include "provisional/StoredDeviceId.h"
#include "social/friends/AddFriendDeepLinkHandler.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/buttons/BaseButton.h"

namespace provisional {

void ProvisionalInstaller::InstallBindings(engine::Container& container) {
    engine::EnterClass<EntranceToCome>();
    ui::EnterActivity<events::UnlockEventsDialog>();
    engine::EnterClass<levelsets::LevelSetsConfig>();
    container.Bind<AttributionId>().As<analytics::IAppsflyerManager, core::IAsyncLoadable>();
    container.Bind<StoredDeviceId>().As<analytics::IAppMetricaManager>();
    container.Bind<ForgetfulLevelsHistory>().As<meta::ILevelsHistoryService>();
    container.Bind<NoTimedEvents>().As<events::IEventMachineRunner, events::IEventMachine>();
    container.Bind<NoStreaks>().As<collections::IStreakService>();
    container.Bind<NoFriends>()
        .As<social::ISocialManager, social::IAuthenticationManager, social::LoginProvidersManager>();
    container.Bind<social::AddFriendDeepLinkHandler>().AsSelf().As<core::IDeepLinkHandler>();
    container.Bind<ShortAds>().As<ads::AdWatcherFactory, ads::IAdsManager, ads::IAdRevenuePaidEvent>();
    container.Bind<NoCloudSave>().As<social::IRemoteStorage>();
    container.Bind<NoLevelSets>().As<levelsets::ILevelSetsManager>();
    container.Bind<NoDailyPuzzles>().As<daily::IDailyManager>();
    container.Bind<NoCompetition>().As<events::ICompetitive>();
    container.Bind<NoStreakToRecover>().As<collections::IRecoverStreakMessageScheduler>();
    container.Bind<NoYearRecap>().As<collections::IYearRecapController>();
    container.Bind<NoAchievements>()
        .As<collections::IAchievementsManager, collections::IPostcardsEventsHistory,
            events::ICompetitionsHistory>();
    container.Bind<collections::AchievementsStorage>().As<data::ISaveSource>();
    container.Bind<NoCloudSync>().As<social::IRemoteStorageSyncEvent>();
    container.Bind<NoTrackingDialog>().As<consent::IIdfaAllowTrackingDialogRequest>();
    container.BindInstance(container.Resolve<engine::Library>().GetAsset<levelsets::LevelSetsConfig>(
        "settings/LevelSetsConfig"));
}

}  // namespace provisional
