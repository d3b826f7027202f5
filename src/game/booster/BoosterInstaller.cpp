/*
 * Registers the booster's settings, storage, logic and cheats in the container, each under the
 * interfaces by which other code finds it, and then makes its view classes known.
 */
#include "game/booster/BoosterInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "engine/scene/EnterClass.h"
#include "features/collections/achievements/handlers/BoosterAchievementHandler.h"
#include "features/collections/ranks/BoosterProgressionModifier.h"
#include "game/booster/BoosterCheatsBuilder.h"
#include "game/booster/BoosterController.h"
#include "game/booster/BoosterFeatureActivator.h"
#include "game/booster/BoosterSettings.h"
#include "game/booster/BoosterStorage.h"
#include "game/booster/BoosterView.h"

namespace game {

void BoosterInstaller::InstallBindings(engine::Container& container) {
    data::BindRemoteConfig<BoosterSettings>(container, "booster_settings");
    // BoosterFeatureActivator gets this storage from the database by its type.
    container.Bind<BoosterStorage>().As<data::ISaveSource>();
    container.Bind<ranks::BoosterProgressionModifier>().As<core::ILoadable>();
    // As a loaded listener the controller creates its booster in OnAppLoaded; until then it hands
    // out null.
    container.Bind<BoosterController>().As<IBoosterController, IBoosterTimerStop, core::IAppLoadedListener>();
    container.Bind<BoosterFeatureActivator>().As<core::IFeatureActivator>();
    container.Bind<achievements::BoosterAchievementHandler>().As<achievements::IAchievementsHandler>();
    container.Bind<BoosterCheatsBuilder>().As<cheats::ICheatsBuilder>();
    EnterBoosterViewClasses();
}

}  // namespace game
