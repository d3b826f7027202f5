/*
 * Registers the parts of the achievements feature in the dependency container. InstallBindings
 * binds the config, the manager and the feature's services first, then lets three helpers add
 * saving, handlers and views, and ends with the parts that react to earned stages and to the
 * loaded game. The order of those last bindings matters. A second, separate installer adds the
 * listener for remote synchronisation.
 */
#include "features/collections/achievements/AchievementsInstaller.h"

#include "engine/scene/BindAsset.h"
#include "engine/ui/CanvasGroup.h"
#include "features/collections/achievements/AchievementsAnalytics.h"
#include "features/collections/achievements/AchievementsCheats.h"
#include "features/collections/achievements/AchievementsFeatureActivator.h"
#include "features/collections/achievements/AchievementsLoader.h"
#include "features/collections/achievements/AchievementsManager.h"
#include "features/collections/achievements/AchievementsTextBuilder.h"
#include "features/collections/achievements/FavoriteAchievementsService.h"
#include "features/collections/achievements/NewAchievementsVersionInfo.h"
#include "features/collections/achievements/ProfileAchievementTutorialController.h"
#include "features/collections/achievements/handlers/CollectorAchievementHandler.h"
#include "features/collections/achievements/handlers/LevelAchievementHandlers.h"
#include "features/collections/achievements/handlers/RankAchievementHandler.h"
#include "features/collections/achievements/handlers/TimeOfDayAchievementsHandler.h"
#include "features/collections/achievements/saving/AchievementsCloudSave.h"
#include "features/collections/achievements/saving/AchievementsSerializer.h"
#include "features/collections/achievements/saving/AchievementsStateStorage.h"
#include "features/collections/achievements/saving/AchievementsStorage.h"
#include "features/collections/achievements/screens/AchievementCompletedDialog.h"
#include "features/collections/achievements/screens/AchievementScrollAnimator.h"
#include "features/collections/achievements/screens/AchievementsScreenView.h"
#include "features/collections/achievements/screens/AchievementsScroll.h"
#include "features/collections/achievements/screens/AchievementsTutorialDialog.h"
#include "features/collections/achievements/screens/ChooseFavoriteAchievementsDialog.h"
#include "features/collections/achievements/toasts/AchievementToastsController.h"
#include "features/collections/achievements/toasts/AchievementsToastView.h"
#include "features/collections/achievements/views/AchievementViewClasses.h"
#include "features/collections/achievements/views/AchievementViewDataService.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/bubbles/TextBubble.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"

namespace achievements {

namespace {

void BindSaving(engine::Container& container) {
    container.Bind<AchievementsStorage>().As<data::ISaveSource>();
    container.Bind<AchievementsSerializer>().As<IAchievementsSerializer>();
    // Bound under its own type as well as the interface, so it can be asked for either way.
    container.Bind<AchievementsStateStorage>().AsSelf().As<IAchievementsStorage>();
    // The achievements and the favourites have a snapshot provider each, bound under the same two
    // interfaces. Whoever uses these interfaces has to expect more than one implementation.
    container.Bind<AchievementsSnapshotProvider>()
        .As<data::IFirestoreSnapshotProvider, data::ISnapshotConverter>();
    container.Bind<AchievementsFavoriteSnapshotProvider>()
        .As<data::IFirestoreSnapshotProvider, data::ISnapshotConverter>();
}

// The handlers share one interface and are told apart by nothing else here, so code that needs
// them has to take them as a group. A new kind of achievement with its own rule gets a further
// line in this list.
void BindHandlers(engine::Container& container) {
    container.Bind<RankAchievementHandler>().As<IAchievementsHandler>();
    container.Bind<NoMistakesAchievementHandler>().As<IAchievementsHandler>();
    container.Bind<MasterAchievementHandler>().As<IAchievementsHandler>();
    container.Bind<MarathonRunnerAchievementHandler>().As<IAchievementsHandler>();
    container.Bind<TimeOfDayAchievementsHandler>().As<IAchievementsHandler>();
    container.Bind<CollectorAchievementHandler>().As<IAchievementsHandler>();
}

void BindViews(engine::Container& container) {
    // The view classes and activities are entered by type, without the container, while the
    // services further down are bound in it. A new screen of this feature needs its entry here.
    EnterViewClasses();
    engine::EnterClass<AchievementsToastView>();
    engine::EnterClass<AchievementsScroll>();
    engine::EnterClass<AchievementsNotificationsAnimator>();
    engine::EnterClass<AchievementScrollAnimator>();
    engine::EnterClass<AchievementCompletedDialogAnalytics>();
    ui::EnterActivity<AchievementsScreenView>();
    ui::EnterActivity<AchievementCompletedDialog>();
    ui::EnterActivity<ChooseFavoriteAchievementsDialog>();
    ui::EnterActivity<AchievementsTutorialDialog>();

    container.Bind<AchievementViewDataService>().As<IAchievementViewDataService>();
    // No interface is named, so this controller is bound as the class itself.
    container.Bind<ProfileAchievementTutorialController>();
    container.Bind<AchievementsCheats>().As<cheats::ICheatsBuilder>();
    // Both text handlers stand behind one interface, like the achievement handlers above, so each
    // adds its part beside the other.
    container.Bind<AchievementsBuilderHandlerDescriptionRank>().As<IAchievementsTextBuilderHandler>();
    container.Bind<AchievementsBuilderHandlerDescriptionRace>().As<IAchievementsTextBuilderHandler>();
}

}  // namespace

void AchievementsInstaller::InstallBindings(engine::Container& container) {
    // The path is relative to the assets folder and leaves out the extension: the file is
    // assets/settings/AchievementsConfig.xml.
    engine::BindAsset<AchievementsConfig>(container, "settings/AchievementsConfig");
    // One binding names both interfaces, so the manager is registered once and not separately for
    // each.
    container.Bind<AchievementsManager>().As<IAchievementsManager, IAchievementsContainer>();
    container.Bind<AchievementsFeatureActivator>().As<core::IFeatureActivator>();
    container.Bind<FavoriteAchievementsService>().As<IFavoriteAchievementsService>();
    container.Bind<NewAchievementsVersionInfoProvider>().As<core::IVersionInfoProvider>();
    BindSaving(container);
    BindHandlers(container);
    BindViews(container);

    // A stage is marked as news before its toast is asked for. The loader is last, so it is the first of them
    // to hear that the game is loaded.
    container.Bind<AchievementsAnalytics>();
    // The controller is bound after AchievementsAnalytics, whose OnCompleted sets the dirty mark.
    // Swapping the two would let a toast be requested for a stage that is not yet marked.
    container.Bind<AchievementToastsController>().As<core::IAppLoadedListener>();
    // Listeners hear of the loaded game in reverse order of binding, so another listener of this
    // feature belongs above this line; below it, it would run before the loader.
    container.Bind<AchievementsLoader>().As<core::IAppLoadedListener>();
}

// This stands apart from the main installer, so a container gets the sync listener just where this
// installer is run as well.
void AchievementsSyncInstaller::InstallBindings(engine::Container& container) {
    container.Bind<AchievementsSyncListener>().As<data::IRemoteStorageSyncListener>();
}

}  // namespace achievements
