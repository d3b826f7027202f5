/*
 * Wires the postcards into the container and the event machine. InstallBindings enters the view
 * classes, binds the settings, the storage and the services, and leaves the history, statistics
 * and cloud classes to BindRecord. The link to the event machine is made by a separate eager
 * object, which hands over the source, the serializer and the runner from its constructor. The
 * serializer adds a check of its own to the stored events it reads.
 */
#include "features/collections/postcards/PostcardsInstaller.h"

#include "core/eventmachine/EventRunnerFactory.h"
#include "core/eventmachine/EventSerializer.h"
#include "core/eventmachine/EventsAggregator.h"
#include "core/time/TimerManager.h"
#include "data/settings/DataShellRemoteConfig.h"
#include "features/collections/postcards/PostcardsCheats.h"
#include "features/collections/postcards/PostcardsCompletionService.h"
#include "features/collections/postcards/PostcardsEventListener.h"
#include "features/collections/postcards/PostcardsEventRunner.h"
#include "features/collections/postcards/PostcardsEventSource.h"
#include "features/collections/postcards/PostcardsFeatureActivator.h"
#include "features/collections/postcards/PostcardsLoader.h"
#include "features/collections/postcards/record/PostcardsAchievementHandler.h"
#include "features/collections/postcards/record/PostcardsSnapshotProvider.h"
#include "features/collections/postcards/record/PostcardsSyncListener.h"
#include "features/collections/postcards/record/PostcardsTrophyProvider.h"
#include "features/collections/postcards/screens/PostcardsViewClasses.h"

namespace postcards {

namespace {

// Refuses a stored event that no screen could show. Its source then proposes a new one.
class PostcardsEventSerializer final : public core::EventSerializer<PostcardsEvent> {
public:
    // The base class reads the text, and the finished event is then checked as a whole. An
    // exception is the only sign of refusal here, so a caller has to expect one for damaged text.
    std::shared_ptr<core::IEvent> Deserialize(std::string_view text) override {
        auto event = EventSerializer::Deserialize(text);
        // The cast to a reference throws std::bad_cast for an event of another type, so such an
        // event is refused as well.
        if (!dynamic_cast<PostcardsEvent&>(*event).IsSound())
            throw std::invalid_argument("its tiles or points are damaged");
        return event;
    }
};

// Enters the postcards into the event machine, before that loads its stored events.
class PostcardsEventMachineInitializer final {
public:
    // All the work happens in this constructor and the object keeps nothing. The parameters make
    // the container supply the source and the three registries first.
    PostcardsEventMachineInitializer(core::EventsAggregator& aggregator, PostcardsEventSource& source,
                                     core::IEventSerializersProvider& serializers,
                                     core::IEventRunnerFactory& runners, engine::Container& container) {
        aggregator.AddSource(source);
        serializers.Add(PostcardsEvent::EventName, std::make_shared<PostcardsEventSerializer>());
        runners.RegisterRunner<PostcardsEvent, PostcardsEventRunner>(container);
    }
};

// Classes that others take by their own type are bound as themselves, besides any interfaces: the
// achievement handler, for example, asks for PostcardsStatistics. The rest are reached through
// their interfaces alone.
void BindRecord(engine::Container& container) {
    using RecapScope = data::YearRecapSnapshotScope;
    container.Bind<PostcardsEventsHistory>();
    container.Bind<PostcardsStatistics>()
        .AsSelf()
        .As<statistics::IStatisticsProvider, statistics::IAggregatedStatistics<events::IEventStatistics>>();
    container.Bind<PostcardsTrophyProvider>().AsSelf().As<trophies::ITrophyProvider>();
    container.Bind<PostcardsAchievementHandler>().As<achievements::IAchievementsHandler>();
    container.Bind<PostcardsSnapshotProvider>()
        .As<data::IFirestoreSnapshotProvider, data::ISnapshotConverter>();
    container.Bind<PostcardsTrophiesConverter>().As<data::ISnapshotConverter>();
    container.Bind<PostcardsSyncListener>().As<core::IEventMachineSyncListener>();
    // The recap uses interfaces of its own scope, which keeps its two counters apart from the
    // history that PostcardsSnapshotProvider writes.
    container.Bind<PostcardsYearRecapSnapshotProvider>()
        .As<data::IScopedSnapshotWriter<RecapScope>, data::IScopedSnapshotConverter<RecapScope>>();
}

}  // namespace

void PostcardsInstaller::InstallBindings(engine::Container& container) {
    EnterPostcardsViewClasses();
    data::BindRemoteConfig<PostcardsSettings>(container, "postcards_settings");
    container.Bind<PostcardsStorage>().As<data::ISaveSource>();
    container.Bind<PostcardsFeatureActivator>().As<core::IFeatureActivator>();
    container.Bind<PostcardsLoader>();
    container.Bind<PostcardsCompletionService>();
    // AsSelf is needed because the initializer takes the concrete source. IEventSource is not
    // bound here, since the aggregator gets the source through AddSource.
    container.Bind<PostcardsEventSource>().AsSelf().As<events::ITutorialEventSource>();
    container.Bind<PostcardsEventListener>().As<IPostcardsEventListener>();
    // No constructor here asks for this class, so without Eager nothing in these bindings would
    // cause the registration to run.
    container.Bind<PostcardsEventMachineInitializer>().Eager();
    container.Bind<PostcardsCheats>().As<cheats::ICheatsBuilder>();
    BindRecord(container);
}

}  // namespace postcards
