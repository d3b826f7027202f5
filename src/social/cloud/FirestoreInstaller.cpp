/*
 * Binds the classes of the cloud save to the interfaces through which others ask for them. The
 * first group holds the documents, the sync and the server functions; the second holds the parts
 * that compare, write, read and convert snapshots. Several classes share one interface here, such
 * as the three snapshot providers.
 */
#include "social/cloud/FirestoreInstaller.h"

#include "data/snapshot/ForceLoadSnapshotComparer.h"
#include "data/snapshot/InstallDateSnapshotConverter.h"
#include "data/snapshot/InventorySnapshotProvider.h"
#include "data/snapshot/MetaDataSnapshotProvider.h"
#include "data/snapshot/PointsSnapshotComparer.h"
#include "data/snapshot/PointsSnapshotConverter.h"
#include "data/snapshot/SnapshotAggregator.h"
#include "social/cloud/CloudFunctions.h"
#include "social/cloud/FirestoreExceptionHandler.h"
#include "social/cloud/FirestoreManager.h"
#include "social/cloud/GeneralSnapshotProvider.h"
#include "social/cloud/ProgressRemoteStorageProvider.h"
#include "social/cloud/RemoteStorage.h"
#include "social/cloud/RemoteStorageSyncEvent.h"
#include "social/cloud/SnapshotRestorer.h"
#include "social/cloud/UserDocumentProvider.h"

namespace social {

void FirestoreInstaller::InstallBindings(engine::Container& container) {
    using namespace data;

    container.Bind<FirestoreExceptionHandler>();
    // The flag that Initialize sets belongs to the object, and Bind returns null without it.
    // Whoever initializes the controller and whoever binds documents must therefore get the same
    // one.
    container.Bind<FirestoreController>();
    container.Bind<UserDocumentProvider>();
    // AsSelf is needed beside the interfaces, because TryIncrementCounter and ResyncEnded belong
    // to neither of them.
    container.Bind<FirestoreManager>().AsSelf().As<core::IAsyncLoadable, core::IAppFocusListener>();
    container.Bind<CloudFunctions>().As<ICloudFunctions, core::IAsyncLoadable>();
    container.Bind<RemoteStorageSyncEvent>().AsSelf().As<IRemoteStorageSyncEvent>();
    container.Bind<RemoteStorageState>().As<ISaveSource>();
    container.Bind<RemoteStorage>().As<IRemoteStorage>();
    container.Bind<ProgressRemoteStorageProvider>().AsSelf().As<IRemoteStorageProvider>();
    container.Bind<SnapshotRestorer>();
    // The first argument is also the interface it is bound to. The provider interface fills two
    // places, and the comparers bound below are not among the arguments.
    container
        .Bind<SnapshotAggregatorOf<ISnapshotAggregator, IFirestoreSnapshotProvider,
                                   IFirestoreSnapshotProvider, ISnapshotConverter>>()
        .As<ISnapshotAggregator>();

    container.Bind<ForceLoadSnapshotComparer>().As<ISnapshotComparer>();
    container.Bind<PointsSnapshotComparer>().As<ISnapshotComparer>();
    container.Bind<GeneralSnapshotProvider>().As<IFirestoreSnapshotProvider>();
    // Of the three providers here, this is the only one that is also bound as a scoped writer, for
    // YearRecapSnapshotScope.
    container.Bind<MetaDataSnapshotProvider>()
        .As<IFirestoreSnapshotProvider, IScopedSnapshotWriter<YearRecapSnapshotScope>>();
    container.Bind<InventorySnapshotProvider>().As<IFirestoreSnapshotProvider>();
    container.Bind<SnapshotConverter>();
    container.Bind<PointsSnapshotConverter>().As<ISnapshotConverter>();
    container.Bind<InstallDateSnapshotConverter>().As<ISnapshotConverter>();
}

}  // namespace social
