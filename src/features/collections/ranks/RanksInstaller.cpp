/*
 * Registers the ranks feature with the engine and the container. The config, the views and the
 * dialog are entered as classes first, and the container then receives the one loaded config and
 * the listener that runs once the app has loaded.
 */
#include "features/collections/ranks/RanksInstaller.h"

#include "core/audio/SoundsCounter.h"
#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/ScrollView.h"
#include "features/collections/ranks/RankConfig.h"
#include "features/collections/ranks/RankInfoDialog.h"
#include "features/collections/ranks/RankListener.h"
#include "features/collections/ranks/RankProgressView.h"
#include "features/collections/ranks/RankTexts.h"
#include "features/collections/ranks/RankView.h"
#include "game/booster/BoosterView.h"
#include "ui/activities/EnterActivity.h"
#include "ui/themes/StyleSwitch.h"

namespace ranks {

using namespace engine;

void RanksInstaller::InstallBindings(Container& container) {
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
    // The asset is fetched while the bindings are still being installed, so `Library` must be
    // resolvable by now. Views that inject a `RankConfig` share this instance.
    container.BindInstance(container.Resolve<Library>().GetAsset<RankConfig>("settings/RankConfig"));
    container.Bind<RankListener>().As<core::IAppLoadedListener>();
}

}  // namespace ranks
