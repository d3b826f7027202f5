/*
 * Wires up the rating feature: classes and dialogs for the scene system first, then storage,
 * remote settings and services in the container. The services are bound under their interfaces, so
 * that users such as `RateUsRequest` do not depend on the implementations.
 */
#include "meta/rateus/RateUsInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "engine/scene/EnterClass.h"
#include "meta/rateus/NativeReviewService.h"
#include "meta/rateus/RateUsController.h"
#include "meta/rateus/RateUsDialog.h"
#include "meta/rateus/RateUsDialogAnalytics.h"
#include "meta/rateus/RateUsRequest.h"
#include "meta/rateus/RateUsRequestDialog.h"
#include "meta/rateus/RateUsStorage.h"
#include "meta/rateus/Star.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/buttons/BaseButton.h"

namespace meta {

void RateUsInstaller::InstallBindings(engine::Container& container) {
    engine::EnterClass<RateUsDialogAnalytics>();
    engine::EnterClass<Star>();
    ui::EnterActivity<RateUsDialog>();
    ui::EnterActivity<RateUsRequestDialog>();

    // `RateUsController` takes this storage from the database in its constructor, and that
    // constructor runs early because of the eager binding below.
    container.Bind<RateUsStorage>().As<data::ISaveSource>();
    data::BindRemoteConfig<RateUsSettings>(container, "rate_us_settings");
    // The controller watches the player's points from the start of the game.
    container.Bind<RateUsController>().As<IRateUsController, game::IGameCompletedListener>().Eager();
    container.Bind<NativeReviewService>().As<INativeReviewService>();
    container.Bind<RateUsRequest>().As<IRateUsRequest>();
}

}  // namespace meta
