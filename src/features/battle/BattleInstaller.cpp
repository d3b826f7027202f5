/*
 * Tells the container which classes make up the battle feature and under which interfaces they can
 * be asked for. InstallBindings enters the view classes, then goes through one helper for each
 * area: counts, the week, the level, trophies and the cloud. The cheats come last. The helpers
 * keep no state and only add to the container they are given, so a new class belongs in the helper
 * of its area.
 */
#include "features/battle/BattleInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "engine/render/Sprite.h"
#include "engine/scene/BindAsset.h"
#include "features/battle/BattleEventCheats.h"
#include "features/battle/BattleFeatureActivator.h"
#include "features/battle/BattleSettings.h"
#include "features/battle/BattleStatistics.h"
#include "features/battle/BattleViewClasses.h"
#include "features/battle/bot/BattleBotSettings.h"
#include "features/battle/cloud/BattleSnapshotProvider.h"
#include "features/battle/cloud/BattleStatisticsSnapshotProvider.h"
#include "features/battle/level/BattleLevelJsonConverter.h"
#include "features/battle/level/BattleLevelsProvider.h"
#include "features/battle/level/BattleLoader.h"
#include "features/battle/play/BattleGameContextSettingsProvider.h"
#include "features/battle/trophies/BattleAchievementHandlers.h"
#include "features/battle/trophies/BattleTrophyAmountProviders.h"
#include "features/battle/trophies/BattleTrophyStyleConfig.h"
#include "features/battle/views/BattleResultView.h"
#include "features/battle/week/BattleEventListener.h"
#include "features/battle/week/BattleEventRunner.h"
#include "features/battle/week/BattleEventSource.h"

namespace battle {
namespace {

void BindCounts(engine::Container& container) {
    using statistics::IAggregatedStatistics;
    // Bound as a source of saves. The statistics, the activator and the cheats do not ask the
    // container for it but take it from data::IDatabase.
    container.Bind<BattleStorage>().As<data::ISaveSource>();
    // One class stands behind three interfaces, so a change to its counts shows in the battle's
    // own statistics, in those asked for by key and in the totals over all levels.
    container.Bind<BattleStatistics>()
        .As<IBattleStatistics, statistics::IStatisticsProvider,
            IAggregatedStatistics<statistics::ILevelStatistics>>();
    // Weeks are totalled apart from levels, by a class of their own that reads the same storage.
    container.Bind<BattleEventStatistics>().As<IAggregatedStatistics<events::IEventStatistics>>();
}

void BindWeek(engine::Container& container) {
    // The text is the name of the remote config and has to match it.
    data::BindRemoteConfig<BattleSettings>(container, "battle_settings");
    container.Bind<BattleFeatureActivator>().As<core::IFeatureActivator>();
    container.Bind<BattleEventSource>();
    container.Bind<BattleEventListener>().As<IBattleEventListener>();
    container.Bind<BattleCompletionService>();
    // Bound under no interface and marked Eager, so it does not wait for somebody to ask for it.
    container.Bind<BattleEventMachineInitializer>().Eager();
}

void BindLevel(engine::Container& container) {
    data::BindRemoteConfig<BattleBotSettings>(container, "battle_bot_settings");
    container.Bind<BattleLevelsProvider>().As<IBattleLevelsProvider>();
    container.Bind<BattleLevelJsonConverter>().As<model::ILevelJsonConverter>();
    container.Bind<BattleGameContextSettingsProvider>().As<game::IGameContextSettingsProvider>();
    container.Bind<BattleFinalScreenVariantSelector>().As<ui::IActivityVariantProvider>();
    container.Bind<BattleLoader>().As<core::IAppLoadedListener>();
}

void BindTrophies(engine::Container& container) {
    // The style is an asset of the game, found by this path, unlike the settings above, which are
    // remote. Moving the asset means changing the path.
    engine::BindAsset<BattleTrophyStyleConfig>(container, "settings/BattleTrophyStyleConfig");
    container.Bind<BattleEventsHistory>();
    // AsSelf keeps the concrete type available next to the interface, for code that needs more
    // than ITrophyProvider offers.
    container.Bind<BattleTrophyProvider>().AsSelf().As<trophies::ITrophyProvider>();
    container.Bind<PlayerBattleTrophyAmountProvider>();
    container.Bind<RemoteUserBattleTrophyAmountProvider>();
    // Two handlers share this interface, so neither replaces the other and whoever uses it has to
    // expect several.
    container.Bind<BattleAchievementHandler>().As<achievements::IAchievementsHandler>();
    container.Bind<WarriorAchievementHandler>().As<achievements::IAchievementsHandler>();
}

void BindCloud(engine::Container& container) {
    using Recap = data::YearRecapSnapshotScope;
    // ISnapshotConverter is bound three times in this method, once for each kind of data that goes
    // to the cloud.
    container.Bind<BattleSnapshotProvider>()
        .AsSelf()
        .As<data::IFirestoreSnapshotProvider, data::ISnapshotConverter>();
    container.Bind<BattleTrophiesSnapshotConverter>().AsSelf().As<data::ISnapshotConverter>();
    // The statistics also serve the year recap: the two scoped interfaces take Recap as a type
    // argument, which keeps them apart from the plain ones.
    container.Bind<BattleStatisticsSnapshotProvider>()
        .As<data::IFirestoreSnapshotProvider, data::ISnapshotConverter, data::IScopedSnapshotWriter<Recap>,
            data::IScopedSnapshotConverter<Recap>>();
    container.Bind<BattleSyncListener>().As<core::IEventMachineSyncListener>();
}

}  // namespace

void BattleInstaller::InstallBindings(engine::Container& container) {
    EnterBattleClasses();
    BindCounts(container);
    BindWeek(container);
    BindLevel(container);
    BindTrophies(container);
    BindCloud(container);
    container.Bind<BattleEventCheats>().As<cheats::ICheatsBuilder>();
}

}  // namespace battle
