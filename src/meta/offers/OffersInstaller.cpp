/*
 * Wires the offers feature together. Scene classes and dialogs are entered first, then storage,
 * settings, the plate's controller, timers, manager and the hints offer are bound. At run time a
 * view asks IOffersManager for an offer, the manager picks among the bound IOffer objects, and
 * both sides keep their state in OffersStorage.
 */
#include "meta/offers/OffersInstaller.h"

#include "core/time/TimerView.h"
#include "data/settings/DataShellRemoteConfig.h"
#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "meta/offers/HintsOffer.h"
#include "meta/offers/OffersManager.h"
#include "meta/offers/OffersSettings.h"
#include "meta/offers/OffersStorage.h"
#include "meta/offers/OffersTimerController.h"
#include "meta/offers/dialogs/FlyAnimation.h"
#include "meta/offers/dialogs/OfferDialog.h"
#include "meta/offers/dialogs/OfferDialogRewardedButton.h"
#include "meta/offers/dialogs/OfferDialogSettings.h"
#include "meta/offers/dialogs/PlayerItemCounterView.h"
#include "meta/offers/dialogs/ReceiveResourceDialog.h"
#include "meta/offers/dialogs/ResourceContentView.h"
#include "meta/offers/plate/FinalScreenOfferAction.h"
#include "meta/offers/plate/OfferView.h"
#include "meta/offers/plate/OfferViewConfig.h"
#include "meta/offers/plate/OfferViewController.h"
#include "ui/activities/EnterActivity.h"

namespace meta {

using namespace engine;

void OffersInstaller::InstallBindings(Container& container) {
    EnterClass<FinalScreenOfferAction>();
    EnterClass<FlyAnimation>();
    EnterClass<GameResourcesConfig>();
    EnterClass<OfferDialogContentView>();
    EnterClass<OfferDialogRewardedButton>();
    EnterClass<OfferView>();
    EnterClass<OfferViewConfig>();
    EnterClass<PlayerItemCounterView>();
    EnterClass<ResourceDialogContentView>();
    ui::EnterActivity<OfferDialog>();
    ui::EnterActivity<ReceiveResourceDialog>();

    // The manager, the timers and the hints offer reach this storage through IDatabase.
    container.Bind<OffersStorage>().As<data::ISaveSource>();
    data::BindRemoteConfig<OffersSettings>(container, "offers_settings");
    container.Bind<OfferViewController>().As<IOfferViewController>();
    // Bound without an interface, because OffersManager takes the class itself.
    container.Bind<OffersTimerController>();
    // The second interface lets the manager go on with a stored offer once the app has loaded.
    container.Bind<OffersManager>().As<IOffersManager, core::IAppLoadedListener>();
    // Bound as IOffer it becomes one of the manager's candidates; a further offer needs such a
    // binding too, and no change in the manager. The other interface receives the level and hint
    // events.
    container.Bind<HintsOffer>().As<IOffer, game::IHintsOffer>().From([](Container& scope) {
        auto& config = scope.Resolve<Library>().GetAsset<OfferViewConfig>("settings/HintOfferViewConfig");
        // The config is passed by hand, since it is an asset chosen by path. The scope provides
        // the other constructor arguments.
        return MakeWith<HintsOffer>(scope, config);
    });
}

}  // namespace meta
