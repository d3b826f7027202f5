/*
 * Checks that each help dialog appears when it is due, is not repeated and reports itself by its
 * own name. The robot plays from a first start, and dialogs that this path does not reach are
 * opened from code.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "features/events/competitions/dialogs/HowToPlayCompetitionDialog.h"
#include "meta/daily/DailyStorage.h"
#include "meta/dialogs/HowToPlayDialogs.h"
#include "robot/Questions.h"
#include "services/analytics/LoggedReports.h"
#include "ui/activities/IDialogsManager.h"

namespace meta {
namespace {

using robot::Robot;

ui::IDialogsManager& Dialogs(app::Game& game) {
    return game.Services().Resolve<ui::IDialogsManager>();
}

std::string IsDailyHelpDue(app::Game& game) {
    return robot::Stored<daily::DailyStorage>(game).ShowHowToPlay ? "yes" : "no";
}

TEST(HowToPlay, TheFirstPuzzleIsExplainedOnceWhileItsClockStands) {
    Robot robot;
    // The three seconds would show on the clock if it ran behind the dialog.
    robot.Do("until how_to_play_dialog; wait 3");
    EXPECT_EQ(robot.Text("clock"), "00:00");
    // The dialog was never closed, so having been shown is enough for it not to come back.
    robot.Kill();
    robot.Do("tap Continue; until board; wait 2");
    EXPECT_FALSE(robot.Shows("how_to_play_dialog"));
}

TEST(HowToPlay, WhoHasReadAboutTheDailyPuzzleIsNotToldAgain) {
    Robot robot;
    robot.Do("tap 'Got it'; gone how_to_play_dialog");
    // Help on the first puzzle leaves the daily help still due. Opening the daily dialog is what
    // settles it.
    EXPECT_EQ(robot.Ask(IsDailyHelpDue), "yes");
    robot.Ask([](app::Game& game) { Dialogs(game).Open<HowToPlayDailyDialog>(); });
    robot.Until("how_to_play_daily_dialog");
    EXPECT_EQ(robot.Ask(IsDailyHelpDue), "no");
}

TEST(HowToPlay, ARaceIsExplainedWithItsOwnPicturesAndReportedByItsName) {
    Robot robot;
    robot.Do("tap 'Got it'; gone how_to_play_dialog");
    // Logging starts before the dialog opens, or its "open" report would be missing below.
    analytics::LogReports(robot);
    robot.Ask([](app::Game& game) {
        Dialogs(game).Open<events::HowToPlayCompetitionDialog>(
            events::HowToPlayCompetitionDialog::Settings(events::CompetitionType::SpaceRace));
    });
    robot.Do("until rocket; wait 0.5");
    EXPECT_FALSE(robot.Shows("boat"));
    robot.Do("tap 'Got it'; gone rocket");
    EXPECT_THAT(analytics::LoggedReports(robot, "help_"),
                testing::ElementsAre(R"({"help_space_race":"open"})", R"({"help_space_race":"close"})"));
}

}  // namespace
}  // namespace meta
