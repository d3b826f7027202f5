/*
 * Registers the classes and dialogs of a lost level, then binds the settings and the controller
 * that deal with casualties.
 */
#include "meta/defeat/FomoInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "engine/scene/Library.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "meta/defeat/CasualtiesController.h"
#include "meta/defeat/DefeatDialog.h"
#include "meta/defeat/DefeatDialogButtonController.h"
#include "meta/defeat/DefeatFomoDialog.h"
#include "meta/defeat/FomoSettings.h"
#include "meta/defeat/RestoreLifeButton.h"
#include "services/ads/RewardedView.h"
#include "ui/activities/ActivityAnimators.h"
#include "ui/activities/EnterActivity.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/StyleSwitch.h"

namespace meta {

using namespace engine;

void FomoInstaller::InstallBindings(Container& container) {
    // Entered before the asset of this type is loaded below; keep this order.
    EnterClass<CasualtiesConfig>();
    EnterClass<DefeatDialogButtonController>();
    EnterClass<RestoreLifeButton>();
    EnterClass<WayOutButton>();
    ui::EnterActivity<DefeatDialog>();
    ui::EnterActivity<DefeatFomoDialog>();
    data::BindRemoteConfig<FomoSettings>(container, "fomo_settings");
    // The asset is fetched while installing, not on first use, so the `Library` must be resolvable
    // by then.
    container.BindInstance(
        container.Resolve<Library>().GetAsset<CasualtiesConfig>("settings/CasualtiesConfig"));
    // Bound by its interface, so users ask for `ICasualtiesController` and need not know the
    // class.
    container.Bind<CasualtiesController>().As<game::ICasualtiesController>();
}

}  // namespace meta
