/*
 * Plays through the game with a robot and lets saves arrive while different screens are open. Each
 * save is the device's own current progress with a flag added, so the flag is what decides whether
 * the progress counts as replaced. Some screens must then give way to the main screen, and the
 * others must stay.
 */
#include <gtest/gtest.h>

#include "data/snapshot/SnapshotAggregator.h"
#include "features/events/races/RaceSteps.h"
#include "robot/Veteran.h"
#include "robot/walks/Steps.h"
#include "social/cloud/SnapshotRestorer.h"

namespace app {
namespace {

using robot::CurrentScreen;

// Lets a save arrive from the cloud. Only a forced one replaces the progress on the device.
template <bool IsForced>
void Receive(Game& game) {
    data::Snapshot save = game.Services().Resolve<data::ISnapshotAggregator>().Write();
    save.Write("!ForceLoad", IsForced);
    game.Services().Resolve<social::SnapshotRestorer>().Apply(save);
}

TEST(Restore, LeadsHomeFromAllThatShowsTheOldProgress) {
    robot::Robot robot({.remote = robot::Veteran::Settings(1)});
    robot::ReachMainScreen(robot);
    robot.Do(races::ToMonday);
    robot.Ask(races::OpenEvents);
    const struct {
        const char* way;
        std::string screen;
        // Whether a forced save sends the player from this screen to the main one.
        bool isLeft;
    } cases[] = {
        {"tap climb_race", "StagedRaceScreen", true},
        {"open CompetitionScreen", "CompetitionScreen", true},
        {"open PostcardsScreen", "PostcardsScreen", true},
        {"open LevelsHistoryScreenView", "LevelsHistoryScreenView", true},
        {"open SettingsScreenView", "SettingsScreenView", false},
        {"open SocialScreen", "SocialScreen", false},
        {"open ProfileScreenView", "ProfileScreenView", false},
        {"open MainScreenView", "MainScreenView", false},
        {"tap 'New game'; wait 1; tap Easy", "GameScreenView", false},
    };
    for (const auto& [way, screen, isLeft] : cases) {
        const auto settle = [&] {
            robot.Wait(1);
            robot.Ask(robot::CloseDialogs);
            robot.Wait(1);
        };
        if (robot.Ask(CurrentScreen) != "MainScreenView") robot.Do("open MainScreenView");
        settle();
        robot.Do(way);
        settle();
        robot.Ask(Receive<false>);
        robot.Wait(1);
        EXPECT_EQ(robot.Ask(CurrentScreen), screen) << "the progress of the device has stayed";
        // An open dialog holds the change of screen back. Two forced saves arrive meanwhile, and
        // only once settle has closed the dialog is the screen left, if at all.
        robot.Ask(robot::OpenDialog<"LanguagesDialog">);
        robot.Ask(Receive<true>);
        robot.Ask(Receive<true>);
        robot.Wait(1);
        EXPECT_EQ(robot.Ask(CurrentScreen), screen) << "a dialog is still open";
        settle();
        EXPECT_EQ(robot.Ask(CurrentScreen), isLeft ? "MainScreenView" : screen);
    }

    // Starts from the game screen, where the last of the cases has left the robot, so that case
    // has to stay at the end.
    robot.Do("tap navigation/back; tap leave_dialog/leave; tap Continue; until board");
    robot::WinLevel(robot);
    robot.Ask(Receive<true>);
    robot.Do("wait 0.1; kill; until main_screen");  // the result belonged to the old progress, too
}

}  // namespace
}  // namespace app
