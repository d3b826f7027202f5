/*
 * Makes the classes of the result screen known by type and binds its stores, its vibration player
 * and its remote settings. InstallBindings does both in one call, the classes first. The button
 * factory and the statistics controller are not bound here but by FinalScreenInstaller, which is
 * itself one of the entered classes.
 */
#include "game/result/ResultInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "engine/particles/LineRenderer.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "game/result/FinalScreen.h"
#include "game/result/FinalScreenAnalytics.h"
#include "game/result/FinalScreenInstaller.h"
#include "game/result/FinalScreenPriorityAction.h"
#include "game/result/FinalScreenVibrations.h"
#include "game/result/InfoAnimation.h"
#include "game/result/buttons/BottomButtonsView.h"
#include "game/result/buttons/CompetitionFinalScreenView.h"
#include "game/result/comparison/LevelStatisticsSettings.h"
#include "game/result/comparison/LevelStatisticsStorage.h"
#include "game/result/comparison/LevelsStatisticsView.h"
#include "game/result/data/FinalDataSaveSource.h"
#include "game/result/data/FinalScreenStorage.h"
#include "game/result/facts/LevelDataView.h"
#include "game/result/facts/RecordAnimation.h"
#include "game/result/facts/TitleFinalScreenConfig.h"
#include "game/result/facts/TitleFinalScreenView.h"
#include "game/result/rank/BoostLineAnimation.h"
#include "game/result/rank/LineAnimation.h"
#include "game/result/rank/RankFinalScreenView.h"
#include "game/result/rank/RankUpDialog.h"
#include "meta/booster/BoosterView.h"
#include "meta/ranks/RankProgressView.h"
#include "meta/ranks/RankView.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/base/RectTransformFollower.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/ThemeComponents.h"

namespace game {

using namespace engine;

namespace {

// The classes stand in alphabetical order, with the activities after them. A new view, animation
// or action of the result screen is added here.
void EnterResultClasses() {
    EnterClass<BoostLineAnimation>();
    EnterClass<BottomButtonsView>();
    EnterClass<CompetitionFinalScreenView>();
    EnterClass<FinalScreenAnalytics>();
    EnterClass<FinalScreenInstaller>();
    EnterClass<FinalScreenRateUsAction>();
    EnterClass<GlareAnimation>();
    EnterClass<IdfaDialogShowAction>();
    EnterClass<InfoAnimation>();
    EnterClass<LevelDataEntry>();
    // The pause dialog has a view of this name, too.
    EnterClass<LevelDataView>("FinalLevelDataView");
    EnterClass<LevelsStatisticsView>();
    EnterClass<LineAnimation>();
    EnterClass<RankFinalScreenView>();
    EnterClass<RecordAnimation>();
    EnterClass<TitleFinalScreenConfig>();
    EnterClass<TitleFinalScreenView>();
    // Screens and dialogs are entered through the function of the ui, not through EnterClass, so a
    // new one belongs here and not in the list above.
    ui::EnterActivity<FinalScreen>();
    ui::EnterActivity<RankUpDialog>();
}

}  // namespace

void ResultInstaller::InstallBindings(Container& container) {
    EnterResultClasses();
    // Bound twice over: under its own class for code that names it, and as a listener to the sync
    // of the remote storage.
    container.Bind<FinalDataSaveSource>().AsSelf().As<social::IRemoteStorageSyncListener>();
    container.Bind<FinalScreenVibrationPlayer>().As<core::IVibrationPlayer>();
    // This store and the next share one interface, so ISaveSource alone does not say which of them
    // is meant.
    container.Bind<FinalScreenStorage>().As<data::ISaveSource>();
    container.Bind<LevelStatisticsStorage>().As<data::ISaveSource>();
    // The name is the key of these settings in the remote config and has to match the one used
    // there.
    data::BindRemoteConfig<LevelStatisticsSettings>(container, "level_statistics_settings");
}

}  // namespace game
