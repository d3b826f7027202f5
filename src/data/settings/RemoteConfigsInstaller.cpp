/*
 * Registers the helper, the shells and the manager, and then the structured settings, each as a
 * type with the name of its setting.
 */
#include "data/settings/RemoteConfigsInstaller.h"

#include "data/settings/BannerOffsetSettings.h"
#include "data/settings/DataShellRemoteConfig.h"
#include "data/settings/DifficultySettings.h"
#include "data/settings/FirebaseRemoteConfigsManager.h"
#include "data/settings/LevelsSettings.h"
#include "data/settings/LivesSettings.h"
#include "data/settings/RecordSettings.h"
#include "data/settings/RemoteConfigsHelper.h"
#include "data/settings/ResourceSettings.h"
#include "data/settings/ShellRemoteConfigs.h"

namespace data {

void RemoteConfigsInstaller::InstallBindings(engine::Container& container) {
    container.Bind<RemoteConfigsHelper>();
    container.Bind<ShellRemoteConfigs>();
    // The manager is bound once under all its interfaces, because the pause, loading and deletion
    // calls must reach the object whose _load and flags they change.
    container.Bind<FirebaseRemoteConfigsManager>()
        .As<IRemoteConfigsManager, core::IAsyncLoadable, core::IAppPauseListener, core::IAppLoadedListener,
            core::IAccountDeletionListener>();

    // The type and the name belong together, since each type looks for its own fields:
    // LivesSettings reads "default_max_lives", LevelsSettings reads "on_version_change".
    BindRemoteConfig<LivesSettings>(container, "lives_settings");
    BindRemoteConfig<DifficultySettings>(container, "difficulty_settings");
    BindRemoteConfig<ResourceSettings>(container, "resource_settings");
    BindRemoteConfig<LevelsSettings>(container, "levels_settings");
    BindRemoteConfig<BannerOffsetSettings>(container, "banner_offset_settings");
    BindRemoteConfig<RecordSettings>(container, "record_settings");
}

}  // namespace data
