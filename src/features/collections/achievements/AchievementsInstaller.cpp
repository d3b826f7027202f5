#include "features/collections/achievements/AchievementsInstaller.h"

#include "engine/scene/BindAsset.h"
#include "features/collections/achievements/AchievementsAnalytics.h"
#include "features/collections/achievements/AchievementsFeatureActivator.h"
#include "features/collections/achievements/AchievementsLoader.h"
#include "features/collections/achievements/AchievementsManager.h"
#include "features/collections/achievements/AchievementsTextBuilder.h"
#include "features/collections/achievements/FavoriteAchievementsService.h"
#include "features/collections/achievements/NewAchievementsVersionInfo.h"
#include "features/collections/achievements/handlers/CollectorAchievementHandler.h"
#include "features/collections/achievements/handlers/LevelAchievementHandlers.h"
#include "features/collections/achievements/handlers/RankAchievementHandler.h"
#include "features/collections/achievements/handlers/TimeOfDayAchievementsHandler.h"
#include "features/collections/achievements/saving/AchievementsCloudSave.h"
#include "features/collections/achievements/saving/AchievementsSerializer.h"
#include "features/collections/achievements/saving/AchievementsStateStorage.h"
#include "features/collections/achievements/saving/AchievementsStorage.h"

namespace achievements {

namespace {

void BindSaving(engine::Container& container) {
    container.Bind<AchievementsStorage>().As<data::ISaveSource>();
    container.Bind<AchievementsSerializer>().As<IAchievementsSerializer>();
    container.Bind<AchievementsStateStorage>().AsSelf().As<IAchievementsStorage>();
    container.Bind<AchievementsSyncListener>().As<social::IRemoteStorageSyncListener>();
    container.Bind<AchievementsSnapshotProvider>()
        .As<data::IFirestoreSnapshotProvider, data::ISnapshotConverter>();
    container.Bind<AchievementsFavoriteSnapshotProvider>()
        .As<data::IFirestoreSnapshotProvider, data::ISnapshotConverter>();
}

void BindHandlers(engine::Container& container) {
    container.Bind<RankAchievementHandler>().As<IAchievementsHandler>();
    container.Bind<NoMistakesAchievementHandler>().As<IAchievementsHandler>();
    container.Bind<MasterAchievementHandler>().As<IAchievementsHandler>();
    container.Bind<MarathonRunnerAchievementHandler>().As<IAchievementsHandler>();
    container.Bind<TimeOfDayAchievementsHandler>().As<IAchievementsHandler>();
    container.Bind<CollectorAchievementHandler>().As<IAchievementsHandler>();

    container.Bind<AchievementsBuilderHandlerDescriptionRank>().As<IAchievementsTextBuilderHandler>();
    container.Bind<AchievementsBuilderHandlerDescriptionRace>().As<IAchievementsTextBuilderHandler>();
}

}  // namespace

void AchievementsInstaller::InstallBindings(engine::Container& container) {
    engine::BindAsset<AchievementsConfig>(container, "settings/AchievementsConfig");
    container.Bind<AchievementsManager>().As<IAchievementsManager, IAchievementsContainer>();
    container.Bind<AchievementsFeatureActivator>().As<meta::IFeatureActivator>();
    container.Bind<FavoriteAchievementsService>().As<IFavoriteAchievementsService>();
    container.Bind<NewAchievementsVersionInfoProvider>().As<core::IVersionInfoProvider>();
    BindSaving(container);
    BindHandlers(container);

    container.Bind<AchievementsAnalytics>();
    container.Bind<AchievementsLoader>().As<core::IAppLoadedListener>();
}

}  // namespace achievements
