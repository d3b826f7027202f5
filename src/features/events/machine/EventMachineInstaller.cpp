/*
 * Registers the event machine and the objects around it: its runner, aggregator, storage,
 * serializers, runner factory and the two classes that deal with remote storage. Most are bound to
 * interfaces, so that their users need not know the classes.
 */
#include "features/events/machine/EventMachineInstaller.h"

#include "core/loading/ExceptionHandlers.h"
#include "features/events/machine/EventMachine.h"
#include "features/events/machine/EventMachineRunner.h"
#include "features/events/machine/EventMachineStorage.h"
#include "features/events/machine/EventMachineSync.h"
#include "features/events/machine/EventRunnerFactory.h"
#include "features/events/machine/EventSerializersProvider.h"
#include "features/events/machine/EventsAggregator.h"

namespace events {

void EventMachineInstaller::InstallBindings(engine::Container& container) {
    // The machine is built by hand because it takes a fixed exception handler instance. The lambda
    // must not run before this method is through, as the three interfaces it resolves are bound
    // further down.
    container.Bind<EventMachine>().As<IEventMachine, IReadOnlyEventsContainer>().From(
        [](engine::Container& scope) {
            return new EventMachine(
                scope.Resolve<IEventRunnerFactory>(), scope.Resolve<IEventSerializersProvider>(),
                scope.Resolve<IEventMachineStorage>(), core::LogExceptionHandler::Instance);
        });
    // Has no interface; the runner asks for this class itself.
    container.Bind<EventsAggregator>();
    // The two listener interfaces let pauses and the deletion of the account reach the runner.
    container.Bind<EventMachineRunner>()
        .As<IEventMachineRunner, core::IAppPauseListener, core::IAccountDeletionListener>();
    container.Bind<EventMachineStorage>().AsSelf().As<IEventMachineStorage>();
    container.Bind<EventSerializersProvider>().As<IEventSerializersProvider>();
    container.Bind<EventRunnerFactory>().As<IEventRunnerFactory>();
    container.Bind<EventMachineSyncEvent>().As<social::IRemoteStorageSyncListener>();
    container.Bind<EventMachineStateSnapshotProvider>().As<data::IFirestoreSnapshotProvider>();
}

}  // namespace events
