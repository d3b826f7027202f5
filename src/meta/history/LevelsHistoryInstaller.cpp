/*
 * Registers the parts of the levels history with the container and its views with the engine. The
 * saved values lie in one storage, the list object works on its text, and both the service and the
 * cloud snapshot provider change the history through that list object. The service is also bound
 * as a listener, so that loading the app or a sync can start its repair of the list.
 */
#include "meta/history/LevelsHistoryInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/events/rewards/TrophyAppearAnimation.h"
#include "game/board/GridView.h"
#include "meta/history/LevelsHistoryButtons.h"
#include "meta/history/LevelsHistoryEvents.h"
#include "meta/history/LevelsHistoryFeatureActivator.h"
#include "meta/history/LevelsHistoryGameMode.h"
#include "meta/history/LevelsHistoryService.h"
#include "meta/history/screen/LevelsHistoryDialogs.h"
#include "meta/history/screen/LevelsHistoryProgressBar.h"
#include "meta/history/screen/LevelsHistoryScreenInstaller.h"
#include "meta/history/screen/LevelsHistoryScreenView.h"
#include "meta/history/screen/LevelsHistoryScrollAdapter.h"
#include "meta/history/screen/LevelsHistoryView.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/effects/ProgressBarView.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/StyleSwitch.h"
#include "ui/themes/ThemeComponents.h"

namespace meta {

namespace {

// The screen and the two dialogs go through EnterActivity, the other classes through EnterClass. A
// new view of the history has to be added here in the same way.
void EnterHistoryViews() {
    using engine::EnterClass;
    ui::EnterActivity<LevelsHistoryScreenView>();
    ui::EnterActivity<HowToPlayLevelsHistoryDialog>();
    ui::EnterActivity<LevelsHistoryRewardDialog>();
    EnterClass<LevelsHistoryButton>();
    EnterClass<LevelsHistoryCounterButton>();
    EnterClass<LevelsHistoryProfileStatisticsView>();
    EnterClass<LevelsHistoryScreenInstaller>();
    EnterClass<LevelsHistoryScreenAnalytics>();
    EnterClass<LevelsHistoryBackButton>();
    EnterClass<LevelsHistoryProgressBar>();
    EnterClass<LevelsHistoryScrollAdapter>();
    EnterClass<LevelsHistoryTitleView>();
    EnterClass<LevelsHistoryView>();
    EnterClass<LevelsHistoryPointsView>();
}

}  // namespace

void LevelsHistoryInstaller::InstallBindings(engine::Container& container) {
    container.Bind<LevelsHistoryStorage>().As<data::ISaveSource>();
    // The service and the snapshot provider have to share one such object. It caches the parsed
    // list, and a text that arrives from the cloud clears the cache of the object it is given to,
    // not that of a second one.
    container.Bind<LevelsHistoryDataStorage>();
    container.Bind<LevelsHistoryDataSnapshotProvider>().As<data::IFirestoreSnapshotProvider>();
    container.Bind<LevelsHistoryFeatureActivator>().As<core::IFeatureActivator>();
    // Bound as itself too, because the history screen asks for the class: it needs the list and
    // the clearing of notifications, which are not part of the interface overrides.
    container.Bind<LevelsHistoryService>()
        .AsSelf()
        .As<data::ILevelsHistoryService, core::IAppLoadedListener, data::IRemoteStorageSyncListener,
            game::ICasualtyStateProvider>();
    container.Bind<LevelsHistoryGameContextSettingsProvider>().As<game::IGameContextSettingsProvider>();
    container.Bind<LevelsHistoryLevelSerializer>().As<model::ILevelJsonConverter>();
    data::BindRemoteConfig<LevelsHistorySettings>(container, "levels_history_settings");
    EnterHistoryViews();
}

}  // namespace meta
