/*
 * Prepares the result screen in two steps: it enters the component classes and the two activities,
 * then binds the stores, the vibration player and the statistics settings. ButtonControllerFactory
 * and the statistics controller are not bound here. FinalScreenInstaller, itself one of the
 * entered components, binds them from the screen's view.
 */
#include "meta/result/ResultInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "engine/particles/LineRenderer.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/collections/ranks/RankProgressView.h"
#include "features/collections/ranks/RankView.h"
#include "game/booster/BoosterView.h"
#include "game/result/FinalDataSaveSource.h"
#include "game/result/FinalScreenStorage.h"
#include "game/result/FinalScreenVibrations.h"
#include "meta/result/FinalScreen.h"
#include "meta/result/FinalScreenAnalytics.h"
#include "meta/result/FinalScreenInstaller.h"
#include "meta/result/FinalScreenPriorityAction.h"
#include "meta/result/InfoAnimation.h"
#include "meta/result/buttons/BottomButtonsView.h"
#include "meta/result/buttons/CompetitionFinalScreenView.h"
#include "meta/result/comparison/LevelStatisticsSettings.h"
#include "meta/result/comparison/LevelStatisticsStorage.h"
#include "meta/result/comparison/LevelsStatisticsView.h"
#include "meta/result/facts/LevelDataView.h"
#include "meta/result/facts/RecordAnimation.h"
#include "meta/result/facts/TitleFinalScreenConfig.h"
#include "meta/result/facts/TitleFinalScreenView.h"
#include "meta/result/rank/BoostLineAnimation.h"
#include "meta/result/rank/LineAnimation.h"
#include "meta/result/rank/RankFinalScreenView.h"
#include "meta/result/rank/RankUpDialog.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/base/RectTransformFollower.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/ThemeComponents.h"

namespace result {

using namespace engine;

namespace {

void EnterResultClasses() {
    EnterClass<BoostLineAnimation>();
    EnterClass<BottomButtonsView>();
    EnterClass<CompetitionFinalScreenView>();
    EnterClass<FinalScreenAnalytics>();
    EnterClass<FinalScreenInstaller>();
    // This action and IdfaDialogShowAction are entered by their own classes. Their base,
    // FinalScreenPriorityAction, is abstract and cannot be created, though FinalScreen holds its
    // actions through it.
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
    // These two are activities and go through a call of their own instead of EnterClass.
    ui::EnterActivity<FinalScreen>();
    ui::EnterActivity<RankUpDialog>();
}

}  // namespace

void ResultInstaller::InstallBindings(Container& container) {
    EnterResultClasses();
    // AsSelf keeps the class itself available beside the interface; the three bindings below name
    // just an interface.
    container.Bind<game::FinalDataSaveSource>().AsSelf().As<data::IRemoteStorageSyncListener>();
    container.Bind<game::FinalScreenVibrationPlayer>().As<core::IVibrationPlayer>();
    // This store and the next are bound as the same interface, so the bound type alone does not
    // tell them apart.
    container.Bind<game::FinalScreenStorage>().As<data::ISaveSource>();
    container.Bind<LevelStatisticsStorage>().As<data::ISaveSource>();
    // The string is the key of the settings in the remote config, so a change here has to be
    // matched there.
    data::BindRemoteConfig<LevelStatisticsSettings>(container, "level_statistics_settings");
}

}  // namespace result
