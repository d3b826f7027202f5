/*
 * Binds what is needed to find the player's place: the config, the storage, the provider and the
 * loader that starts the request.
 */
#include "services/consent/location/LocationInstaller.h"

#include "data/location/ProviderUserGeoLocation.h"
#include "engine/container/Container.h"
#include "services/consent/location/LocationLoader.h"

namespace consent {

void LocationInstaller::InstallBindings(engine::Container& container) {
    container.Bind<data::ConfigUserGeoLocation>();
    container.Bind<StorageUserGeoLocation>().As<data::IStorageUserGeoLocation>();
    container.Bind<data::ProviderUserGeoLocation>().As<data::IProviderUserGeoLocation>();
    // Bound under its own type too, so that a class can ask for this loader and not just for a
    // loadable.
    container.Bind<LocationLoader>().As<core::IAsyncLoadable>().AsSelf();
}

}  // namespace consent
