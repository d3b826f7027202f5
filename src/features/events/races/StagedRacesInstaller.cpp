/*
 * Registers the services of both races in the container. StagedRaceInstaller binds one full set
 * for a race type, each service wrapped in OfRace so that the sets do not mix.
 * StagedRaceInitializer then joins the race to the event machine with its source, its serializer
 * and a way to make its runner. Storage, the points race factory and the bot settings are bound
 * once and shared.
 */
#include "features/events/races/StagedRacesInstaller.h"

#include "core/eventmachine/EventRunnerFactory.h"
#include "core/eventmachine/EventsAggregator.h"
#include "data/settings/DataShellRemoteConfig.h"
#include "engine/scene/BindAsset.h"
#include "features/events/races/StagedRaceCheats.h"
#include "features/events/races/StagedRaceEventListener.h"
#include "features/events/races/StagedRaceEventRunner.h"
#include "features/events/races/StagedRaceEventSerializer.h"
#include "features/events/races/StagedRaceEventSource.h"
#include "features/events/races/record/StagedRaceAchievementHandler.h"
#include "features/events/races/record/StagedRaceSyncListener.h"
#include "features/events/races/screens/StagedRaceViewClasses.h"
#include "features/events/races/screens/StagedRaceViewSettings.h"

namespace races {

namespace {

using engine::Container;

// Enters one race into the event machine, before that loads its stored events.
template <class Race>
class StagedRaceInitializer final {
public:
    // All the work is done in this constructor; the object keeps nothing afterwards.
    StagedRaceInitializer(core::EventsAggregator& aggregator, OfRace<StagedRaceEventSource, Race>& source,
                          core::IEventSerializersProvider& serializers, core::IEventRunnerFactory& runners,
                          social::IProfile& profile, Container& container) {
        aggregator.AddSource(source);
        serializers.Add(Race::EventName, std::make_shared<StagedRaceEventSerializer<Race>>(profile));
        runners.RegisterRunner<Race>(
            [&container](std::shared_ptr<Race> race) -> core::IEventRunnerFactory::Runner {
                // The race, its kind and its listener are passed by hand, in the order of the
                // runner's constructor, since that constructor names only the base types. The
                // container supplies the remaining arguments.
                return container.Create<StagedRaceEventRunner>(
                    std::move(race), container.Resolve<OfRace<StagedRaceKind, Race>>(),
                    container.Resolve<OfRace<StagedRaceEventListener, Race>>());
            });
    }
};

// Binds one set of services for one race.
template <class Race>
class StagedRaceInstaller final {
public:
    explicit StagedRaceInstaller(Container& container) : _container(container) {}

    void Install(std::string settingsKey) {
        using Kind = StagedRaceKind;
        using History = StagedRacesHistory;
        using Statistics = StagedRaceEventStatistics;
        using Trophies = StagedRaceTrophyProvider;

        data::BindRemoteConfig<StagedRaceEventSettingsT<Race>>(_container, std::move(settingsKey));
        // The kind names no needs of its own race: its constructor takes the database and the
        // typed settings provider, which the container can find by themselves.
        Bind<Kind>();
        Bind<StagedRaceEventSource, Kind>().template As<events::ITutorialEventSource>();
        // The listed types must follow the order of the constructor's leading parameters, here and
        // in the bindings below.
        Bind<StagedRaceEventListener, History, Trophies, Statistics>();

        Bind<History, Kind>();
        Bind<Statistics, Kind>()
            .template As<statistics::IStatisticsProvider,
                         statistics::IAggregatedStatistics<events::IEventStatistics>>();
        Bind<Trophies, History, Statistics>().template As<trophies::ITrophyProvider>();
        Bind<RemoteUserStagedRaceTrophyAmountProvider, Kind>();
        Bind<StagedRaceAchievementHandler, Kind, Trophies>()
            .template As<achievements::IAchievementsHandler>();

        Bind<StagedRaceSnapshotProvider, Kind, History>()
            .template As<data::IFirestoreSnapshotProvider, data::ISnapshotConverter>();
        Bind<StagedRaceTrophiesConverter, Kind>().template As<data::ISnapshotConverter>();
        Bind<StagedRaceSyncListener, Kind, Statistics, History>()
            .template As<core::IEventMachineSyncListener>();

        Bind<StagedRaceCheats, Kind, History, Statistics, Trophies>().template As<cheats::ICheatsBuilder>();
        // Bound as eager because its effect lies in its construction: a race that waited for a
        // request would stay unknown to the event machine.
        _container.Bind<StagedRaceInitializer<Race>>().Eager();
    }

private:
    // The constructor of the service takes the named ones of this race first, and then those of the whole
    // game.
    template <class Service, class... OwnNeeds>
    engine::Binder<OfRace<Service, Race>> Bind() {
        return _container.Bind<OfRace<Service, Race>>().AsSelf().From([](Container& scope) {
            // For the source of the climb, the pack becomes one Resolve of OfRace<StagedRaceKind,
            // ClimbRace>. Resolving a plain StagedRaceKind would not say which race is meant.
            return engine::MakeWith<OfRace<Service, Race>>(scope, scope.Resolve<OfRace<OwnNeeds, Race>>()...);
        });
    }

    Container& _container;
};

}  // namespace

void StagedRacesInstaller::InstallBindings(Container& container) {
    EnterStagedRaceViewClasses();
    engine::BindAsset<StagedRacesViewSettings>(container, "settings/StagedRacesViewSettings");
    container.Bind<StagedRacesStorage>().As<data::ISaveSource>();
    container.Bind<PointsRaceFactory>().As<IPointsRaceFactory>();
    data::BindRemoteConfig<BotsSettings>(container, "bots_settings");
    // The two calls differ only in the race type and in the key of the remote settings.
    StagedRaceInstaller<ClimbRace>(container).Install("climb_race_settings");
    StagedRaceInstaller<DiveRace>(container).Install("dive_race_settings");
}

}  // namespace races
