/*
 * Wires up the yearly recap. The container receives the storage, the remote settings, the snapshot
 * classes, the controllers and the link to the cloud; the screen, its slides and the widget are
 * then entered as classes so that they can be built from templates. Interfaces join the parts, so
 * a new kind of recap data needs its own binding here.
 */
#include "features/collections/recap/YearRecapInstaller.h"

#include "engine/scene/EnterClass.h"
#include "engine/ui/Label.h"
#include "features/collections/recap/YearRecapController.h"
#include "features/collections/recap/YearRecapStorage.h"
#include "features/collections/recap/YearRecapWidget.h"
#include "features/collections/recap/screen/CompetitiveSlideView.h"
#include "features/collections/recap/screen/YearRecapScreen.h"
#include "features/collections/recap/screen/YearRecapSlideViews.h"
#include "features/collections/recap/years/YearRecapDataProvider.h"
#include "features/collections/recap/years/YearRecapRemoteStorageProvider.h"
#include "features/collections/recap/years/YearRecapSnapshotProviders.h"
#include "features/collections/trophies/TrophyAmountViews.h"
#include "ui/activities/EnterActivity.h"
#include "ui/localization/LocalizedLabel.h"

namespace recap {

void YearRecapInstaller::InstallBindings(engine::Container& container) {
    using Scope = data::YearRecapSnapshotScope;
    using Writer = data::IScopedSnapshotWriter<Scope>;
    using Converter = data::IScopedSnapshotConverter<Scope>;

    // The controller does not inject this class but asks the database for it.
    container.Bind<YearRecapStorage>().As<data::ISaveSource>();
    data::BindRemoteConfig<YearRecapSettings>(container, "year_recap_settings");
    container.Bind<YearRecapDataProvider>();
    // Each provider is bound as writer and converter alike, which keeps both sides of its snapshot
    // format in one class.
    container.Bind<PointsYearRecapSnapshotProvider>().As<Writer, Converter>();
    container.Bind<SessionsDataYearRecapSnapshotProvider>().As<Writer, Converter>();
    // The scope in the type ties this aggregator to the writers and converters of the recap.
    container.Bind<data::SnapshotAggregatorT<Scope>>().As<data::ISnapshotAggregatorT<Scope>>();
    // One controller answers to three interfaces: the screen and the widget query it through the
    // first, while the other two set off its yearly check.
    container.Bind<YearRecapController>()
        .As<IYearRecapController, core::IAppLoadedListener, IYearRecapSyncListener>();
    container.Bind<YearRecapWidgetController>();
    container.Bind<YearRecapRemoteStorageProvider>()
        .As<social::IRemoteStorageProvider, data::IRemoteStorageSyncListener>();

    ui::EnterActivity<YearRecapScreen>();
    engine::EnterClass<YearRecapArtsAdapter>();
    engine::EnterClass<GeneralDataSlideView>();
    engine::EnterClass<PlayStyleSlideView>();
    engine::EnterClass<AccuracySlideView>();
    engine::EnterClass<CompetitiveSlideView>();
    engine::EnterClass<YearRecapWidget>();
}

}  // namespace recap
