/*
 * Follows battles over several weeks: a first battle with a lost connection and a win, then the
 * ends of two weeks, the trophies, a record and the statistics. Taps and scripts drive the
 * screens, while functions passed to Ask set the stored counts or make the rival finish. Clock
 * jumps end the weeks, so counts have to be set before the jump that is to judge them.
 */
#include <string>

#include "features/battle/BattleSteps.h"
#include "robot/Tour.h"
#include "robot/walks/Steps.h"
#include "ui/activities/IScreensManager.h"
#include "ui/kit/buttons/BaseButton.h"

namespace robot {
namespace {

// The first number rises to 41 from the 33 that the walk gave the week before; the second falls
// from 12 to 9.
void BeatBattleRecord(app::Game& game) {
    battle::StorageOf(game).PreviousWonLevelsCount.SetValue(41);
    battle::SetWeek<41, 9>(game);
}

// Whether the tab is in sight depends on the language and the window.
void ChooseBattleTab(app::Game&) {
    // Calls the button's handler directly, so no touch has to hit the tab.
    engine::World::Current().FindNode("battle_tab")->Find<ui::BaseButton>()->OnClick();
}

// Needs the battle screen with the find button in reach, and returns there once the final screen
// is gone, because the caller goes on from that screen.
void WalkBattleLevel(Tour& tour, Robot& robot) {
    tour.Look("search", "tap find");
    robot.Do("until battle_header; gone battle_screen");
    LevelPlayer(robot).EnterWrong();
    tour.Look("battle-level", "right; step 30 0.25");
    tour.Look("battle-leave", "tap navigation/back");
    tour.Look("offline", "tap stay; offline; until connection_lost_dialog");
    // The connection must be back and its dialog gone before the rival finishes, as the winner
    // dialog is awaited next.
    robot.Do("online; gone connection_lost_dialog");
    robot.Ask(battle::LetRivalFinish);
    tour.Look("winner", "until winner_dialog");
    tour.Look("battle-result", "until final_screen; wait 2");
    // Both variations belong to the final screen, so they come before the tap that leaves it.
    tour.Vary("verdict", "battle.result.");
    tour.Vary("reason", "battle.reason.");
    robot.Do("tap final_screen/on; until battle_screen; gone final_screen");
}

void WalkBattle(Tour& tour) {
    Robot& robot = tour.Start();
    battle::BeginFirstWeek(robot);
    tour.Look("bubble", "wait 1");
    tour.Look("screen", battle::ToBattleScreen);
    tour.Look("rules", "tap battle_screen/action");
    tour.Look("prizes", "tap how_to_play_battle_dialog/ok; tap prizes");
    robot.Do("tap 320,100; wait 1");
    WalkBattleLevel(tour, robot);

    tour.Look("timer", battle::ToHome);
    tour.Look("no-trophy", std::string("date 2025-03-18T09:00:00; wait 1; ") + battle::ToBattleScreen);
    robot.Do(std::string("tap claim; ") + battle::ToHome);
    // Set while the old week still runs. The jump from 18 to 25 March is exactly seven days, so
    // these counts are the ones settled when the battle screen opens again.
    robot.Ask(battle::SetWeek<33, 12>);
    tour.Look("upgrade", std::string("date 2025-03-25T09:00:00; wait 1; ") + battle::ToBattleScreen +
                             "; until upgrade_dialog");
    tour.Look("gold", "until battle_end_dialog");
    tour.Vary("battle_end_dialog/title", "battle.trophy.");
    robot.Do("tap claim; gone achievement_toast");
    tour.Look("battle-trophies", "tap battle_screen/trophies");
    // Changes the counts while the trophies cover the battle screen; the escape that follows
    // brings that screen back with the record.
    robot.Ask(BeatBattleRecord);
    tour.Look("record", "key escape");
    robot.Ask(OpenScreenNamed<"StatisticsScreenView">);
    robot.Wait(0.5);
    robot.Ask(ChooseBattleTab);
    tour.Look("battle-statistics");
}

const TourWalk BattleWalk("battle", WalkBattle,
                          {"BattleScreenView", "BattleFindOpponentDialog", "BattleRewardInfo",
                           "BattleTrophyUpgradeDialog", "BattleEndRewardDialog", "BattleLoseDialog",
                           "HowToPlayBattleDialog", "BattleExitDialog", "ConnectionLostDialog",
                           "BattleResultAnimationDialog"});

}  // namespace
}  // namespace robot
