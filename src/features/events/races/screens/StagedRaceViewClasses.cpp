/*
 * Enters the classes of the staged race views with the engine in a single pass, grouped by where
 * they are used: settings, screen, dialogs, main screen and trophies. Components go through
 * `EnterClass`, while the screen and the dialogs go through `ui::EnterActivity`. The function
 * keeps no state of its own, so a new view class of this folder needs a line here before views and
 * assets can name it.
 */
#include "features/events/races/screens/StagedRaceViewClasses.h"

#include "core/time/TimerView.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/events/races/screens/RacerView.h"
#include "features/events/races/screens/StageLabels.h"
#include "features/events/races/screens/StagedRaceButton.h"
#include "features/events/races/screens/StagedRaceDialogs.h"
#include "features/events/races/screens/StagedRaceFinalScreenAnimation.h"
#include "features/events/races/screens/StagedRaceScreen.h"
#include "features/events/races/screens/StagedRaceScreenView.h"
#include "features/events/races/screens/StagedRaceStageView.h"
#include "features/events/races/screens/StagedRaceTrophyViews.h"
#include "features/events/races/screens/Track.h"
#include "features/events/rewards/CompetitionRewardTrophyName.h"
#include "features/events/rewards/RewardViewContainer.h"
#include "features/events/rewards/TrophyAppearAnimation.h"
#include "social/profile/AvatarView.h"
#include "ui/activities/EnterActivity.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/StyleSwitch.h"

namespace races {

void EnterStagedRaceViewClasses() {
    using engine::EnterClass;
    EnterClass<StagedRacesViewSettings>();

    // The screen itself is an activity; the parts placed on it below are plain classes.
    ui::EnterActivity<StagedRaceScreen>();
    EnterClass<StagedRaceScreenView>();
    EnterClass<StageLabels>();
    EnterClass<StagedRaceStageView>();
    EnterClass<RacerView>();
    EnterClass<WaypointsPath>();
    EnterClass<Pedestal>();

    ui::EnterActivity<HowToPlayStagedRaceDialog>();
    ui::EnterActivity<StageStartedDialog>();
    ui::EnterActivity<StageOutcomeDialog>();
    ui::EnterActivity<StageCompletedDialog>();
    ui::EnterActivity<StageFailedDialog>();
    ui::EnterActivity<StagedRaceCompletedDialog>();

    EnterClass<StagedRaceButton>();
    EnterClass<MainScreenStagedRaceEventFilter>();
    EnterClass<StagedRaceFinalScreenAnimation>();

    // One class template serves both races, so each instantiation gets its own name as text.
    // Assets that use a tab have to name it by exactly this text.
    EnterClass<StagedRaceTrophiesTab<ClimbRace>>("ClimbRaceTrophiesTab");
    EnterClass<StagedRaceTrophiesTab<DiveRace>>("DiveRaceTrophiesTab");
    EnterClass<StagedRaceTrophyView>();
    EnterClass<StagedRaceTrophiesButton>();
}

}  // namespace races
