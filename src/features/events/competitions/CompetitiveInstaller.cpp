/*
 * Registers the classes of the competitions in the container and names the interfaces under which
 * others get them. The view classes are entered first, then come the rules, the record, the
 * vibrations and the cheats. Most bindings only describe how to make an object. The two eager ones
 * are built without being asked for, and one of them connects the competitions to the event
 * machine from its constructor.
 */
#include "features/events/competitions/CompetitiveInstaller.h"

#include "core/eventmachine/EventRunnerFactory.h"
#include "core/eventmachine/EventsAggregator.h"
#include "data/internet/IInternetManager.h"
#include "data/settings/DataShellRemoteConfig.h"
#include "engine/render/Sprite.h"
#include "engine/scene/BindAsset.h"
#include "features/events/CupsConfig.h"
#include "features/events/competitions/CompetitionEventRunner.h"
#include "features/events/competitions/CompetitionEventSource.h"
#include "features/events/competitions/CompetitionServices.h"
#include "features/events/competitions/CompetitionVibrations.h"
#include "features/events/competitions/CompetitionViewClasses.h"
#include "features/events/competitions/CompetitiveCheatsBuilder.h"
#include "features/events/competitions/CompetitiveController.h"
#include "features/events/competitions/race/BotCompetitionFactory.h"
#include "features/events/competitions/race/BotCompetitorFactory.h"
#include "features/events/competitions/record/CompetitionAnalytics.h"
#include "features/events/competitions/record/CompetitionSnapshots.h"
#include "features/events/competitions/record/CompetitionStatistics.h"
#include "features/events/competitions/record/CompetitionTrophies.h"
#include "features/events/competitions/saving/CompetitionEventSerializer.h"
#include "features/events/competitions/saving/CompetitionSaver.h"
#include "features/events/competitions/saving/LegacyCompetitions.h"

namespace events {

namespace {

using engine::Container;

// Enters the competitions into the event machine, before that loads its stored events.
class CompetitionEventMachineInitializer final {
public:
    // The constructor does all the work and keeps nothing, so building the object once is enough.
    CompetitionEventMachineInitializer(core::EventsAggregator& aggregator, CompetitionEventSource& source,
                                       CompetitionSaver& saver, core::IEventSerializersProvider& serializers,
                                       core::IEventRunnerFactory& runners, Container& container) {
        aggregator.AddSource(source);
        for (const CompetitionType type : CompetitionTypes) {
            // The key is the type's analytics name, so renaming that also changes the key under
            // which the serializer is registered. Each type has a serializer of its own, but all
            // of them share one saver.
            serializers.Add(ToAnalyticsName(type), std::make_shared<CompetitionEventSerializer>(saver));
        }
        // Ties the event class to its runner class. The container is passed along in place of a
        // finished runner.
        runners.RegisterRunner<CompetitionEvent, CompetitionEventRunner>(container);
    }
};

void BindCompetitionRules(Container& container) {
    data::BindRemoteConfig<CompetitionsSettings>(container, "competitive_settings");
    data::BindRemoteConfig<CompetitionDifficultySettings>(container, "competition_difficulty_settings");
    // Bound only as a save source. The controller, the cheats and the initializer get the storage
    // through the database's Get, not from the container.
    container.Bind<CompetitiveStorage>().As<data::ISaveSource>();
    container.Bind<CompetitiveStorageInitializer>().As<core::IAppLoadedListener>();
    container.Bind<CompetitionFeatureActivator>().As<core::IFeatureActivator>();
    // One binding carries all four interfaces because they work on the same state. The sync
    // listener sets a flag that the event listener reads, so two separate objects would count
    // twice after a sync.
    container.Bind<CompetitiveController>()
        .As<ICompetitive, ICompetitionEventListener, core::IEventMachineSyncListener,
            game::ICasualtyStateProvider>();
    container.Bind<RewardsController>().As<IRewardsController>();
    container.Bind<CompetitionDifficultyService>();
    container.Bind<BotCompetitorFactory>();
    container.Bind<BotCompetitionFactory>();
    container.Bind<CompetitionSaver>();
    // AsSelf is needed because the event machine initializer above takes the concrete class.
    container.Bind<CompetitionEventSource>().AsSelf().As<ITutorialEventSource>();
    // Without Eager the source, the serializers and the runner would be registered only if
    // something asked for this class.
    container.Bind<CompetitionEventMachineInitializer>().Eager();
    container.Bind<LegacyCompetitionToEventMachineMigrator>().Eager();
}

void BindCompetitionRecord(Container& container) {
    using RecapWriter = data::IScopedSnapshotWriter<data::YearRecapSnapshotScope>;
    using RecapConverter = data::IScopedSnapshotConverter<data::YearRecapSnapshotScope>;

    // The string is the path of the asset, so moving or renaming the asset means changing it here.
    engine::BindAsset<CupsConfig>(container, "settings/CupsConfig");
    container.Bind<CompetitionsHistory>();
    container.Bind<CompetitionAnalytics>();
    // The controller reports to this class as ICompetitionStatistics, while the other two
    // interfaces offer the same object's numbers for reading.
    container.Bind<CompetitionStatistics>()
        .As<ICompetitionStatistics, statistics::IStatisticsProvider,
            statistics::IAggregatedStatistics<IEventStatistics>>();
    // AsSelf serves the controller and the cheats, which take the concrete class to grant
    // trophies.
    container.Bind<CompetitionTrophyProvider>().AsSelf().As<trophies::ITrophyProvider>();
    container.Bind<SnapshotCompetitionTrophiesProvider>().AsSelf().As<trophies::ISnapshotTrophyProvider>();
    // Makes two handlers, one per race, each given its type through With. The types are written
    // out here, so a new one gets no achievement handler until it is added to this list.
    for (const CompetitionType type : {CompetitionType::SpaceRace, CompetitionType::PaperRace}) {
        container.Bind<CompetitiveAchievementHandler>().With(type).As<achievements::IAchievementsHandler>();
    }
    container.Bind<CompetitionTrophiesSnapshotProvider>()
        .As<data::IFirestoreSnapshotProvider, data::ISnapshotConverter>();
    container.Bind<CompetitionSnapshotProvider>().As<data::IFirestoreSnapshotProvider>();
    // One class takes both the writing and the converting of the year recap, under the two aliases
    // above.
    container.Bind<CompetitionYearRecapSnapshotProvider>().As<RecapWriter, RecapConverter>();
}

}  // namespace

void CompetitiveInstaller::InstallBindings(Container& container) {
    // Takes no container, unlike the steps below: it enters the view classes elsewhere.
    EnterCompetitionViewClasses();
    BindCompetitionRules(container);
    BindCompetitionRecord(container);
    container.Bind<CompetitionVibrationPlayer>().As<core::IVibrationPlayer>();
    container.Bind<CompetitiveCheatsBuilder>().As<cheats::ICheatsBuilder>();
}

}  // namespace events
