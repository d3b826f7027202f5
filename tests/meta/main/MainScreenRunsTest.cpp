/*
 * Plays through visits to the main screen with a robot in a running game: starting, leaving and
 * continuing a level, choosing a difficulty, and the messages that come up on arrival. Most runs
 * begin the first level and leave it again, so that the screen has a level to continue. Changes
 * that taps cannot make, such as adding points or scheduling messages, run inside the game through
 * Ask.
 */
#include <gtest/gtest.h>

#include "app/Game.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/container/Container.h"
#include "features/battle/BattleSteps.h"
#include "meta/daily/DailyStorage.h"
#include "robot/LevelPlayer.h"
#include "ui/messages/Messages.h"
#include "ui/messages/MessagesScheduler.h"

namespace ranks {
// A declaration is enough, because the dialog only serves as a template argument here.
class RankInfoDialog;
}

namespace meta {

class LanguagesDialog;

namespace {

using robot::LevelPlayer;
using robot::Robot;

// Needs a level that is open or opening. It returns once the button to continue is there, so
// callers can use the main screen at once.
void LeaveLevel(Robot& robot) {
    LevelPlayer(robot).WaitForInput();
    robot.Key("escape");
    robot.Tap("Leave");
    robot.Until("main_screen/continue");
}

TEST(MainScreenRuns, ThePlayerChoosesLeavesAndContinues) {
    Robot robot;
    LevelPlayer player(robot);
    player.BeginFirstLevel();
    player.SolveAllButOne();
    player.EnterRight();
    robot.Until("final_screen");
    robot.Tap("Home");
    robot.Do("gone final_screen");
    // A finished level leaves nothing to continue.
    EXPECT_FALSE(robot.Shows("continue"));
    EXPECT_EQ(robot.Text("rank/points"), "100 / 300") << "the win counts double";

    robot.Tap("New game");
    // Gives the difficulties time to appear, since a press during that time chooses nothing.
    robot.Wait(0.4);
    EXPECT_EQ(robot.Text("difficulty#3"), "Hard +300");
    robot.Tap("Hard");
    robot.Until("board");
    player.EnterRight();
    robot.Wait(5);
    const std::string level = player.State();
    LeaveLevel(robot);
    const std::string text = robot.Text("continue/caption");
    EXPECT_TRUE(text.ends_with("- Hard")) << text;

    // The game is killed after the level was left, so the caption and the board can only come from
    // what was stored.
    robot.Kill();
    robot.Until("main_screen/continue");
    EXPECT_EQ(robot.Text("continue/caption"), text);
    robot.Tap("Continue");
    robot.Until("board");
    EXPECT_EQ(player.State(), level);
}

TEST(MainScreenRuns, NothingIsChosenWhileTheDifficultiesStillAppear) {
    Robot robot;
    LevelPlayer(robot).BeginFirstLevel();
    LeaveLevel(robot);
    // Sent in one go without waits, so both taps and the press arrive while the sheet is still
    // appearing. Neither the tap beside it nor the one on Hard may take effect, and Master must
    // still be there.
    robot.Do("tap new_game; tap 320,200; press Hard; release");
    robot.Wait(0.5);
    EXPECT_TRUE(robot.Shows("Master"));
    robot.Do("tap close; gone choice_complexity_dialog");
    robot.Do("tap new_game; wait 0.5; tap 320,200; gone choice_complexity_dialog");  // beside the sheet
    // The caption still names the first level, so no new one was begun.
    EXPECT_TRUE(robot.Text("continue/caption").ends_with("- Easy"));

    robot.Ask([](app::Game& game) {
        auto& statistics = game.Services().Resolve<statistics::IStatisticsManager>();
        // Enough points to raise the rank, which marks it as new until the list has been seen.
        statistics.Get<statistics::IGeneralStatistics>()->AddPoints(500'000);
    });
    robot.Tap("rank");
    robot.Wait(0.5);
    EXPECT_EQ(robot.Text("rank_info_dialog/own"), "You") << "the list opens at the player's rank";
    robot.Key("escape");
    robot.Wait(0.5);
    EXPECT_FALSE(robot.Shows("rank/new")) << "the ranks are no news any more";
    robot.Key("escape");
    robot.Wait(0.5);
    EXPECT_TRUE(robot.Shows("main_screen")) << "there is nowhere to go back to";
}

void ScheduleTwo(app::Game& game) {
    engine::Container& services = game.Services();
    auto& dialogs = services.Resolve<ui::IDialogsManager>();
    auto& messages = services.Resolve<ui::MessagesScheduler>();
    // The dialog with 2 is scheduled first but shown second: the lower number comes first.
    messages.Schedule(std::make_shared<ui::DialogMessage<ranks::RankInfoDialog>>(dialogs, nullptr, 2));
    messages.Schedule(std::make_shared<ui::DialogMessage<LanguagesDialog>>(dialogs, nullptr, 1));
}

TEST(MainScreenRuns, EachVisitBringsOneMessage) {
    Robot robot;
    LevelPlayer(robot).BeginFirstLevel();
    robot.Ask(ScheduleTwo);
    LeaveLevel(robot);
    for (const char* message : {"languages_dialog", "rank_info_dialog"}) {
        robot.Until(message);
        robot.Wait(0.5);
        robot.Key("escape");
        robot.Wait(1);
        // The second message is still waiting here, and it takes a new visit, through a level and
        // back, to bring it up.
        EXPECT_FALSE(robot.Shows("dim")) << "there is no other message";
        robot.Tap("Continue");
        robot.Until("board");
        LeaveLevel(robot);
    }
}

TEST(MainScreenRuns, MessagesDoNotFollowThePlayerToHisMedals) {
    Robot robot;
    LevelPlayer(robot).BeginFirstLevel();
    robot.Ask(ScheduleTwo);
    robot.Ask(battle::Unlock);  // the bottom bar has news, too
    LeaveLevel(robot);
    // This uses up the one message of the visit and leaves the rank dialog scheduled, so there is
    // something that could wrongly follow the player.
    robot.Do("until languages_dialog; wait 0.5; key escape; wait 0.5");
    robot.Ask([](app::Game& game) { robot::Stored<daily::DailyStorage>(game).IsUnlocked.SetValue(true); });
    robot.Do("tap main_screen/trophies; gone main_screen; wait 0.5");
    EXPECT_FALSE(robot.Shows("rank_info_dialog"));
}

}  // namespace
}  // namespace meta
