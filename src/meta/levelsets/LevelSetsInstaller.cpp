/*
 * Puts the views, settings, storage, manager and per-set objects of the level sets into the
 * container. The views are entered first, then the shared objects are bound, and then each set of
 * the LevelSetsConfig asset gets its own events, statistics, unlocker, level provider and
 * LevelSet. Objects of one set find each other by the set's ID, through OfSet. The config must be
 * bound before the loop over its sets, because the loop resolves it at once.
 */
#include "meta/levelsets/LevelSetsInstaller.h"

#include "core/time/TimerView.h"
#include "data/settings/DataShellRemoteConfig.h"
#include "engine/render/Sprite.h"
#include "engine/scene/BindAsset.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/collections/achievements/views/AchievementView.h"
#include "meta/levelsets/LevelSet.h"
#include "meta/levelsets/LevelSetAnalytics.h"
#include "meta/levelsets/LevelSetsConfig.h"
#include "meta/levelsets/LevelSetsFeatureActivator.h"
#include "meta/levelsets/LevelSetsManager.h"
#include "meta/levelsets/levels/LevelSetsLevelProvider.h"
#include "meta/levelsets/list/LevelSetDialogs.h"
#include "meta/levelsets/list/LevelSetWidget.h"
#include "meta/levelsets/list/LevelSetsNavigationButton.h"
#include "meta/levelsets/list/LevelSetsScreenView.h"
#include "meta/levelsets/list/NewLevelSetsFinalScreenAnimation.h"
#include "meta/levelsets/mode/LevelSetGameMode.h"
#include "meta/levelsets/path/LevelPathSegment.h"
#include "meta/levelsets/path/LevelPathWidget.h"
#include "meta/levelsets/path/LevelsPath.h"
#include "meta/levelsets/progress/LevelSetAchievementHandler.h"
#include "meta/levelsets/progress/LevelSetSnapshotProvider.h"
#include "meta/levelsets/progress/LevelSetStatistics.h"
#include "meta/levelsets/progress/LevelSetUnlocker.h"
#include "meta/levelsets/screen/LevelSetScenery.h"
#include "meta/levelsets/screen/LevelSetScreenView.h"
#include "meta/levelsets/screen/PlayButton.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/mesh/ShapeEffects.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/StyleSwitch.h"

namespace levelsets {

using namespace engine;

namespace {

// Every set has its own object of each of these classes.
template <class T>
T& OfSet(Container& container, const LevelSetConfigData& set) {
    // Collects the objects of class T for all sets and picks the first whose ID equals the set's.
    // The result of the search is dereferenced at once, the first star for the iterator and the
    // second for the pointer, so a T with this ID must have been bound before.
    const All<T> all = container.ResolveAll<T>();
    return **std::ranges::find(all, set.ID, &T::ID);
}

// The factories below capture the set by reference. It is an element of the config's LevelSets, so
// the config has to stay alive, with that list unchanged, for as long as a factory can still run.
void InstallSet(Container& container, const LevelSetConfigData& set) {
    using namespace statistics;
    // The events object receives the set's ID, and by that ID the factories of the statistics, the
    // unlocker and the set find it. All three thus share one object, which is how an unlock
    // reaches those who listen to the set.
    container.Bind<LevelSetEvents>().With(set.ID);
    // AsSelf is needed besides the interfaces because OfSet asks for the concrete class. The
    // interfaces offer the same object to code that knows nothing of level sets.
    container.Bind<LevelSetStatistics>()
        .AsSelf()
        .As<IStatisticsProvider, IAggregatedStatistics<ILevelStatistics>>()
        .From([&set](Container& scope) {
            return MakeWith<LevelSetStatistics>(scope, OfSet<LevelSetEvents>(scope, set));
        });
    // The unlocker is bound like the statistics: as itself for the LevelSet, and as a listener to
    // app loading and to remote storage syncs.
    container.Bind<LevelSetUnlocker>()
        .AsSelf()
        .As<core::IAppLoadedListener, data::IRemoteStorageSyncListener>()
        .From([&set](Container& scope) {
            return MakeWith<LevelSetUnlocker>(scope, OfSet<LevelSetEvents>(scope, set));
        });
    // The provider depends on the set's statistics, since the number of started levels decides
    // where its downloads begin.
    container.Bind<LevelSetsLevelProvider>().From([&set](Container& scope) {
        return MakeWith<LevelSetsLevelProvider>(scope, set, OfSet<LevelSetStatistics>(scope, set));
    });
    // The set is built last from its four parts. The dependencies run one way, from events to
    // statistics, from statistics to the level provider, and from all of them to the set. A part
    // that asked for the LevelSet in turn would close a circle.
    container.Bind<LevelSet>().As<ILevelSet>().From([&set](Container& scope) {
        return MakeWith<LevelSet>(scope, OfSet<LevelSetEvents>(scope, set),
                                  OfSet<LevelSetStatistics>(scope, set), OfSet<LevelSetUnlocker>(scope, set),
                                  OfSet<LevelSetsLevelProvider>(scope, set));
    });
    container.Bind<LevelSetSnapshotProvider>().With(set.ID).As<data::IFirestoreSnapshotProvider>();
}

// Screens and dialogs go through EnterActivity, the components and analytics classes through
// EnterClass. A new view class of this feature belongs on this list too.
void EnterViews() {
    ui::EnterActivity<LevelSetsScreenView>();
    EnterClass<LevelSetWidget>();
    EnterClass<LevelSetsNavigationButton>();
    EnterClass<NewLevelSetsFinalScreenAnimation>();
    ui::EnterActivity<LevelSetCompletedDialog>();
    EnterClass<LevelSetCompletedDialogAnalytics>();
    ui::EnterActivity<LevelSetsTutorialDialog>();

    ui::EnterActivity<LevelSetScreenView>();
    EnterClass<LevelSetScreenAnalytics>();
    EnterClass<LevelSetScreenElement>();
    EnterClass<LevelSetScreenGrid>();
    EnterClass<PlayButton>();
    EnterClass<LevelsPath>();
    EnterClass<LevelPathSegment>();
    EnterClass<LevelPathDots>();
    EnterClass<LevelPathWidget>();
}

}  // namespace

void LevelSetsInstaller::InstallBindings(Container& container) {
    EnterViews();
    BindAsset<LevelSetsConfig>(container, "settings/LevelSetsConfig");
    container.Bind<LevelSetsFeatureActivator>().As<core::IFeatureActivator>();
    data::BindRemoteConfig<LevelSetsSettings>(container, "level_sets_settings");
    container.Bind<LevelSetsStorage>().As<data::ISaveSource>();
    // The manager's constructor takes all ILevelSet objects and keeps that list for good, so it
    // must not be built before the loop below has bound the sets.
    container.Bind<LevelSetsManager>().As<ILevelSetsManager>();
    // The config asset decides which sets have objects. A set that is named only in the remote
    // settings gets none here, and one that is only in the asset gets objects but no settings.
    for (const LevelSetConfigData& set : container.Resolve<LevelSetsConfig>().LevelSets)
        InstallSet(container, set);

    container.Bind<LevelSetGameContextSettingsProvider>().As<game::IGameContextSettingsProvider>();
    container.Bind<LevelSetsLevelSerializer>().As<model::ILevelJsonConverter>();
    container.Bind<LevelSetAchievementHandler>().As<achievements::IAchievementsHandler>();
    container.Bind<LevelSetAchievementTextBuilder>().As<achievements::IAchievementsTextBuilderHandler>();
}

}  // namespace levelsets
