/*
 * Binds two activators, each under its own interface and as a listener for the loaded app, and the
 * settings that come from the remote config.
 */
#include "meta/features/FeaturesActivatorInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "meta/features/FeaturesActivationSettings.h"
#include "meta/features/FeaturesActivator.h"
#include "meta/features/SequentialFeaturesActivator.h"

namespace meta {

void FeaturesActivatorInstaller::InstallBindings(engine::Container& container) {
    container.Bind<FeaturesActivator>().As<IFeaturesActivator, core::IAppLoadedListener>();
    container.Bind<SequentialFeaturesActivator>()
        .As<ISequentialFeaturesActivator, core::IAppLoadedListener>();
    // The key names the config from which the settings are read.
    data::BindRemoteConfig<FeaturesActivationSettings>(container, "features_activation_settings");
}

}  // namespace meta
