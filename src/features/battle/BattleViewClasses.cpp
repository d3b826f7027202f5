/*
 * Makes the battle views known to the engine by their types, in one function that calls a template
 * once for each class. The battle screen, the dialogs and the reward info go through
 * EnterActivity, the remaining views and helpers through EnterClass. The function takes nothing,
 * returns nothing and keeps no state of its own. Nothing here checks the list for gaps, so a new
 * battle view that is left out still compiles.
 */
#include "features/battle/BattleViewClasses.h"

#include "core/time/TimerView.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/scene/EnterClass.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/ScrollView.h"
#include "features/battle/screen/BattleAnimationPipeline.h"
#include "features/battle/screen/BattleEndDialogs.h"
#include "features/battle/screen/BattleFindOpponentDialog.h"
#include "features/battle/screen/BattleProgressViews.h"
#include "features/battle/screen/BattleRewardInfo.h"
#include "features/battle/screen/BattleScreenView.h"
#include "features/battle/screen/BattleTrophyUpgradeDialog.h"
#include "features/battle/trophies/BattleTrophiesViews.h"
#include "features/battle/trophies/BattleTrophyView.h"
#include "features/battle/views/BattleExitDialog.h"
#include "features/battle/views/BattleHeaderView.h"
#include "features/battle/views/BattleNavigationButton.h"
#include "features/battle/views/BattleProfileView.h"
#include "features/battle/views/BattleResultAnimationDialog.h"
#include "features/battle/views/BattleResultView.h"
#include "features/battle/views/ConnectionLostDialog.h"
#include "features/collections/trophies/TrophyAmountViews.h"
#include "features/collections/trophies/TrophyViews.h"
#include "features/events/rewards/CompetitionRewardTrophyName.h"
#include "features/events/rewards/RewardViewContainer.h"
#include "features/events/rewards/TrophyAppearAnimation.h"
#include "game/booster/BoosterAppbarButton.h"
#include "game/header/LivesView.h"
#include "game/header/TimeView.h"
#include "meta/statistics/screen/BattleStatisticsView.h"
#include "meta/statistics/screen/WinPercentageView.h"
#include "social/profile/AvatarView.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/buttons/DisableableButton.h"
#include "ui/kit/effects/LoadingView.h"
#include "ui/kit/effects/ProgressBarView.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/StyleSwitch.h"

namespace battle {

// Each class is a template argument and not a string, so renaming or deleting one stops the build
// here until the list follows.
void EnterBattleClasses() {
    using engine::EnterClass;
    using ui::EnterActivity;

    // In this block and the next, activities come before plain classes, which shows at a glance
    // which of the two templates a class uses.
    EnterActivity<BattleScreenView>();
    EnterActivity<BattleEndRewardDialog>();
    EnterActivity<BattleFindOpponentDialog>();
    EnterActivity<BattleLoseDialog>();
    EnterActivity<BattleRewardInfo>();
    EnterActivity<BattleTrophyUpgradeDialog>();
    EnterActivity<HowToPlayBattleDialog>();
    EnterClass<BattleAnimationPipeline>();
    EnterClass<BattlePlayerCounterView>();
    EnterClass<BattleProgressBarView>();
    EnterClass<BattleProgressTextView>();
    EnterClass<BattleScreenInstaller>();
    EnterClass<RewardInfoBubble>();
    EnterClass<TrophyShineAnimation>();

    EnterActivity<BattleExitDialog>();
    EnterActivity<BattleResultAnimationDialog>();
    EnterActivity<ConnectionLostDialog>();
    EnterClass<BattleHeaderView>();
    EnterClass<BattleNavigationButton>();
    EnterClass<BattleOpponentView>();
    EnterClass<BattleProfileView>();
    EnterClass<BattleResultOpponentView>();
    EnterClass<BattleResultView>();
    // Lookup of this qualified name starts inside battle, so a namespace called statistics nested
    // there would be found before an outer one.
    EnterClass<statistics::BattleStatisticsView>();

    // This block has plain classes only. A trophy dialog would need EnterActivity, as
    // BattleTrophyUpgradeDialog has above.
    EnterClass<BattleEventTrophiesTab>();
    EnterClass<BattleTrophiesButton>();
    EnterClass<BattleTrophyCardView>();
    EnterClass<BattleTrophyView>();
}

}  // namespace battle
