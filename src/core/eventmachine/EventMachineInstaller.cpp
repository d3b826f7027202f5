/*
 * Tells the container which class stands behind each interface of the event machine, so that its
 * parts reach one another through these bindings.
 */
#include "core/eventmachine/EventMachineInstaller.h"

#include "core/eventmachine/EventMachine.h"
#include "core/eventmachine/EventMachineRunner.h"
#include "core/eventmachine/EventMachineStorage.h"
#include "core/eventmachine/EventMachineSync.h"
#include "core/eventmachine/EventRunnerFactory.h"
#include "core/eventmachine/EventSerializersProvider.h"
#include "core/eventmachine/EventsAggregator.h"
#include "core/loading/ExceptionHandlers.h"

namespace core {

void EventMachineInstaller::InstallBindings(engine::Container& container) {
    // Built by a factory because the exception handler is the shared
    // `LogExceptionHandler::Instance`, while the other three arguments are resolved from the
    // scope.
    container.Bind<EventMachine>().As<IEventMachine, IReadOnlyEventsContainer>().From(
        [](engine::Container& scope) {
            return new EventMachine(scope.Resolve<IEventRunnerFactory>(),
                                    scope.Resolve<IEventSerializersProvider>(),
                                    scope.Resolve<IEventMachineStorage>(), LogExceptionHandler::Instance);
        });
    container.Bind<EventsAggregator>();
    container.Bind<EventMachineRunner>()
        .As<IEventMachineRunner, IAppPauseListener, IAccountDeletionListener>();
    // Bound under its own class too, since the snapshot provider and the sync event take
    // `EventMachineStorage` itself: they need `GetState` and `SetState`, which the interface does
    // not have.
    container.Bind<EventMachineStorage>().AsSelf().As<IEventMachineStorage>();
    container.Bind<EventSerializersProvider>().As<IEventSerializersProvider>();
    container.Bind<EventRunnerFactory>().As<IEventRunnerFactory>();
    container.Bind<EventMachineSyncEvent>().As<data::IRemoteStorageSyncListener>();
    container.Bind<EventMachineStateSnapshotProvider>().As<data::IFirestoreSnapshotProvider>();
}

}  // namespace core
