/*
 * Makes the classes of the ranks feature known to the scene system, then binds the rank config and
 * the listener for the loaded app in the container.
 */
#include "meta/ranks/RanksInstaller.h"

#include "core/audio/SoundsCounter.h"
#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/ScrollView.h"
#include "meta/booster/BoosterView.h"
#include "meta/ranks/RankConfig.h"
#include "meta/ranks/RankInfoDialog.h"
#include "meta/ranks/RankListener.h"
#include "meta/ranks/RankProgressView.h"
#include "meta/ranks/RankTexts.h"
#include "meta/ranks/RankView.h"
#include "ui/activities/EnterActivity.h"
#include "ui/themes/StyleSwitch.h"

namespace meta {

using namespace engine;

void RanksInstaller::InstallBindings(Container& container) {
    // `RankConfig` is entered before its asset is fetched by type further down; keep that order.
    EnterClass<RankConfig>();
    EnterClass<RankProgressView>();
    EnterClass<RankProgressViewInitializer>();
    EnterClass<RankView>();
    EnterClass<RankViewInitializer>();
    EnterClass<RankNameView>();
    EnterClass<SimpleRankProgressBar>();
    ui::EnterActivity<RankInfoDialog>();
    EnterClass<RankInfiniteScrollElementsView>();
    EnterClass<RankInfoElementView>();
    // The asset is fetched during installation, not on first use, so `Library` must be resolvable
    // by the time this installer runs.
    container.BindInstance(container.Resolve<Library>().GetAsset<RankConfig>("settings/RankConfig"));
    container.Bind<RankListener>().As<core::IAppLoadedListener>();
}

}  // namespace meta
