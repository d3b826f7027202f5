#include "game/result/ResultInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "engine/particles/LineRenderer.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "game/result/BoostLineAnimation.h"
#include "game/result/BottomButtonsView.h"
#include "game/result/CompetitionFinalScreenView.h"
#include "game/result/FinalDataSaveSource.h"
#include "game/result/FinalScreen.h"
#include "game/result/FinalScreenAnalytics.h"
#include "game/result/FinalScreenInstaller.h"
#include "game/result/FinalScreenPriorityAction.h"
#include "game/result/InfoAnimation.h"
#include "game/result/LevelDataView.h"
#include "game/result/LevelStatisticsSettings.h"
#include "game/result/LevelStatisticsStorage.h"
#include "game/result/LevelsStatisticsView.h"
#include "game/result/LineAnimation.h"
#include "game/result/RankFinalScreenView.h"
#include "game/result/RankUpDialog.h"
#include "game/result/RecordAnimation.h"
#include "game/result/TitleFinalScreenConfig.h"
#include "game/result/TitleFinalScreenView.h"
#include "meta/ranks/RankProgressView.h"
#include "meta/ranks/RankView.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/base/RectTransformFollower.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"

namespace game {

using namespace engine;

namespace {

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
    ui::EnterActivity<FinalScreen>();
    ui::EnterActivity<RankUpDialog>();
}

}  // namespace

void ResultInstaller::InstallBindings(Container& container) {
    EnterResultClasses();
    container.Bind<FinalDataSaveSource>();
    container.Bind<LevelStatisticsStorage>().As<data::ISaveSource>();
    data::BindRemoteConfig<LevelStatisticsSettings>(container, "level_statistics_settings");
}

}  // namespace game
