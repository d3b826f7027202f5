/*
 * Registers both activators under the interface that others ask for and also as app-loaded
 * listeners, because that call fills the queue and ties its progress to finished levels.
 */
#include "core/features/FeaturesActivatorInstaller.h"

#include "core/features/FeaturesActivationSettings.h"
#include "core/features/FeaturesActivator.h"
#include "core/features/SequentialFeaturesActivator.h"
#include "data/settings/DataShellRemoteConfig.h"

namespace core {

void FeaturesActivatorInstaller::InstallBindings(engine::Container& container) {
    container.Bind<FeaturesActivator>().As<IFeaturesActivator, IAppLoadedListener>();
    container.Bind<SequentialFeaturesActivator>().As<ISequentialFeaturesActivator, IAppLoadedListener>();
    data::BindRemoteConfig<FeaturesActivationSettings>(container, "features_activation_settings");
}

}  // namespace core
