#include "data/firebase/FirebaseInstaller.h"

#include "data/firebase/FirebaseCrashlyticsManager.h"
#include "data/firebase/FirebaseManager.h"
#include "data/firebase/FirebaseStorage.h"
#include "data/settings/RemoteConfigsInstaller.h"
#include "engine/container/Container.h"
#include "services/analytics/FirebaseAnalyticsManager.h"

namespace data {

void FirebaseInstaller::InstallBindings(engine::Container& container) {
    container.Bind<FirebaseManager>().As<IFirebaseManager, core::IAsyncLoadable>();
    container.Bind<FirebaseStorage>().As<ISaveSource>();
    container.Bind<FirebaseCrashlyticsManager>().As<core::IAsyncLoadable>();
    RemoteConfigsInstaller().InstallBindings(container);
    container.Bind<analytics::FirebaseAnalyticsManager>().AsSelf().As<analytics::IAnalyticsSink>();
}

}  // namespace data
