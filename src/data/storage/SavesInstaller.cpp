/*
 * Registers the classes that keep the game's values under the interfaces by which others ask for
 * them. The storages share one interface, and DatabaseManager receives them as a list.
 */
#include "data/storage/SavesInstaller.h"

#include "data/storage/DatabaseInitializer.h"
#include "data/storage/DatabaseManager.h"
#include "data/storage/GenericStorage.h"
#include "data/storage/PreferencesSaver.h"
#include "data/storage/PreferencesStorage.h"
#include "data/storage/SettingsStorage.h"
#include "engine/container/Container.h"
#include "engine/data/preferences/Preferences.h"
#include "services/ads/AdsStorage.h"

namespace data {

using namespace engine;

void SavesInstaller::InstallBindings(Container& container) {
    container.Bind<DatabaseManager>().As<IDatabase>();
    container.Bind<PreferencesStorage>().As<IStorage>().From([](Container& scope) {
        auto& preferences = scope.Resolve<Preferences>();
        // This happens before the storage exists, and so ahead of any access through it.
        preferences.StoreWithOthers(GenericStorage::TimeSpentKey);
        return new PreferencesStorage(preferences);
    });
    container.Bind<DatabaseInitializer>().As<core::IAsyncLoadable>();
    container.Bind<PreferencesSaver>().As<core::IAppPauseListener>();
    // A further storage needs such a line, or a call of AddSource; otherwise IDatabase::Get throws
    // for its type.
    container.Bind<GenericStorage>().As<ISaveSource>();
    container.Bind<SettingsStorage>().As<ISaveSource>();
    container.Bind<ads::AdsStorage>().As<ISaveSource>();
}

}  // namespace data
