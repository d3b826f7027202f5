/*
 * Enters the panel's classes, then binds the input settings, the fast input storage and its remote
 * config.
 */
#include "game/panel/PanelInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "engine/scene/Library.h"
#include "game/input/FastInputSettings.h"
#include "game/input/FastInputStorage.h"
#include "game/panel/InputConfig.h"
#include "game/panel/PanelClasses.h"

namespace game {

void PanelInstaller::InstallBindings(engine::Container& container) {
    // Comes first because the asset loaded next is an InputConfig, one of the classes entered
    // here.
    EnterPanelClasses();
    container.BindInstance(container.Resolve<engine::Library>().GetAsset<InputConfig>("settings/Input"));
    container.Bind<FastInputStorage>().As<data::ISaveSource>();
    data::BindRemoteConfig<FastInputSettings>(container, "fast_input_settings");
}

}  // namespace game
