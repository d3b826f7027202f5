/*
 * Registers the settings, storage, logic and views of the boosters with the container. Other code
 * reaches the logic through the interfaces named in each binding.
 */
#include "meta/booster/BoosterInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "engine/scene/EnterClass.h"
#include "meta/booster/BoosterAchievementHandler.h"
#include "meta/booster/BoosterCheatsBuilder.h"
#include "meta/booster/BoosterController.h"
#include "meta/booster/BoosterFeatureActivator.h"
#include "meta/booster/BoosterProgressionModifier.h"
#include "meta/booster/BoosterSettings.h"
#include "meta/booster/BoosterStorage.h"
#include "meta/booster/BoosterView.h"

namespace meta {

void BoosterInstaller::InstallBindings(engine::Container& container) {
    data::BindRemoteConfig<BoosterSettings>(container, "booster_settings");
    // The feature activator and the progression modifier fetch this storage by its type from the
    // database.
    container.Bind<BoosterStorage>().As<data::ISaveSource>();
    container.Bind<BoosterProgressionModifier>().As<core::ILoadable>();
    // One controller stands behind three interfaces. The listener matters for the booster itself,
    // because it is created in OnAppLoaded.
    container.Bind<BoosterController>().As<IBoosterController, IBoosterTimerStop, core::IAppLoadedListener>();
    container.Bind<BoosterFeatureActivator>().As<IFeatureActivator>();
    container.Bind<BoosterAchievementHandler>().As<achievements::IAchievementsHandler>();
    container.Bind<BoosterCheatsBuilder>().As<cheats::ICheatsBuilder>();
    EnterBoosterViewClasses();
}

}  // namespace meta
