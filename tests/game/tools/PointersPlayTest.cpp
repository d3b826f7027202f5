/*
 * Plays the whole game through a robot to see when a bubble or a pointing hand appears and what a
 * touch does to it. The robot takes scripts of steps divided by semicolons, in which until waits
 * for something to appear and gone for it to go. Tests read the board as text before and after a
 * touch, so an unwanted entry shows up as a difference. Reports are read from a log, which
 * LogReports has to start before they are made.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/scene/Node.h"
#include "engine/scene/World.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"
#include "services/analytics/LoggedReports.h"

// These tests show how the game draws the player's eye to its tools.
namespace game {
namespace {

using analytics::LoggedReports;
using robot::Robot;
using testing::ElementsAre;
using testing::IsEmpty;

TEST(PointersPlay, AnIdlePlayerIsOfferedAHint) {
    Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    analytics::LogReports(robot);
    // A pause is no idleness, and the count begins anew after it.
    robot.Do("step 80 0.25; tap clock; step 160 0.25; tap Continue; step 100 0.25");
    // In steps of 0.25 seconds that is 20 before the pause, 40 in it and 25 after it. The 45
    // outside the pause would be enough for an offer if they were added up, as the bubble then
    // comes within 7 more.
    EXPECT_THAT(LoggedReports(robot, "suggest_hint"), IsEmpty());
    robot.Do("until hint_bubble 7; wait 0.5");
    EXPECT_THAT(LoggedReports(robot, "suggest_hint"),
                ElementsAre(R"({"suggest_hint_message":"inactive_time"})"));

    const std::string board = robot.Text("board");
    robot.Do("tap hint; gone hint_bubble 0.5");
    EXPECT_NE(robot.Text("board"), board) << "the touch that ends the bubble also counts";
}

TEST(PointersPlay, AHintIsOfferedAfterAMistakeUnlessTheBoardIsFull) {
    Robot robot(
        {.remote =
             R"({"suggest_hint_message_settings": {"enabled": true, "show_hint_after_mistake_chance": 1}})"});
    robot::LevelPlayer player(robot);
    player.BeginFirstLevel();
    player.EnterWrong();
    robot.Do("until hint_bubble 3; wait 0.5; tap tools/undo; gone hint_bubble 0.5");
    player.EnterWrong();
    // From the end of the hold on, a tap below the bubble enters a 7.
    robot.Do("wait 0.5; press number_key#7; until hint_bubble; gone hint_bubble 1.2; release");
    robot.Do("tap number_key#7; tap tools/undo");
    // This 1 stays on the board as the wrong digit while the others are solved, so the board is
    // full when the reminder would be due.
    robot.Do("tap cell#81; tap number_key#1; step 1");
    player.SolveAllButOne();
    robot.Wait(2);
    EXPECT_FALSE(robot.Shows("hint_bubble")) << "it would hide the only cell that is wrong";
}

// With the digit chosen first, a tap on a cell enters it; otherwise the tap selects the cell, and the player
// goes on there.
TEST(PointersPlay, ATapOnABubbleClosesItAndEntersNothingBelow) {
    Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    robot.Do("hold number_key#7 1.2; tap cell#6");
    // Taken after the forgiven mistake, so that both bubbles are measured against the same board.
    const std::string board = robot.Text("board");
    for (const char* bubble : {"fast_input_error/bubble", "hint_bubble"}) {
        robot.Do(fmt::format("until {0} 60; wait 0.5; tap {0}/panel; gone {0} 0.5; wait 0.5", bubble));
        EXPECT_EQ(robot.Text("board"), board) << bubble;
    }
    EXPECT_EQ(robot.Text("hint"), "Hint 1");

    // The chosen key switches the mode off.
    robot.Do("tap number_key#7; until hint_bubble 60; wait 0.5; tap 530,737; tap number_key#5; wait 0.5");
    EXPECT_EQ(robot.Text("cell#80"), "5") << "the tap selects what lies below";
}

TEST(PointersPlay, TheBubbleOfAForgivenMistakeGoesWithTheModeItSpeaksOf) {
    Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    // Tapping fast_input leaves the mode, and the bubble has to go within half a second without
    // being touched itself.
    robot.Do("hold number_key#7 1.2; tap cell#6; until fast_input_error; wait 0.5; tap fast_input");
    robot.Do("gone fast_input_error 0.5");
}

TEST(PointersPlay, TheHandLiftsTheButtonForAllNotesOnceAndPutsItBack) {
    // Three ways to end the tutorial: taking the offer writes notes and is reported, a tap
    // elsewhere is reported as skipped, and escape leaves no report. After each of them it must
    // not come back.
    const struct {
        const char* wayOut;
        std::vector<std::string> reports;
        bool writesNotes;
    } cases[] = {
        {"tap lifted/all_notes", {R"({"tutorial_booster_all_notes":"click_booster"})"}, true},
        // The hint button lies below this point.
        {"tap 560,850", {R"({"tutorial_booster_all_notes":"skip"})"}, false},
        {"key escape", {}, false},
    };
    for (const auto& [wayOut, reports, writesNotes] : cases) {
        SCOPED_TRACE(wayOut);
        Robot robot;
        analytics::LogReports(robot);
        robot.Ask([](app::Game& game) {
            auto& storage = robot::Stored<data::GenericStorage>(game);
            storage.AllNotesUnlocked.SetValue(true);
        });
        robot.Until("tools/all_notes");
        robot.Do("until lifted/all_notes; wait 0.5");
        const std::string board = robot.Text("board");
        robot.Do(wayOut);
        robot.Do("gone all_notes_tutorial; wait 1");
        EXPECT_EQ(robot.Text("board") != board, writesNotes);
        EXPECT_EQ(LoggedReports(robot, R"("tutorial_booster_all_notes":)"), reports);
        // The tree is kept from after the lifted button has gone and compared with that of a new
        // start, in which the tutorial does not show.
        const std::string tools = robot.Do("tree tools");

        robot.Kill();
        robot.Do("tap Continue; until board; wait 2");
        EXPECT_FALSE(robot.Shows("all_notes_tutorial"));
        EXPECT_EQ(tools, robot.Do("tree tools")) << "as if it had never been away";
    }
}

// Returns how far the hand and the lifted all-notes button are from the hint button, in whole units.
std::string DistancesOfThePointer(app::Game&) {
    // The named nodes must exist, so this is to be asked while the hand and the lifted button are
    // on the screen.
    const auto position = [](const char* name) {
        return engine::World::Current().FindNode(name)->Position();
    };
    const engine::Vector2 button = position("lifted/all_notes") - position("tools/hint");
    const engine::Vector2 hand = position("all_notes_tutorial/hand") - position("tools/hint");
    // Rounding hides small shifts, and the absolute value keeps a tiny negative height from being
    // printed as -0. Of the hand's height it matters only that it is within 30 units.
    return fmt::format("{:.0f} {:.0f} {:.0f} {}", button.x, std::abs(button.y), hand.x,
                       std::abs(hand.y) < 30);
}

TEST(PointersPlay, ThePointerStaysWholeWhenTheWindowChanges) {
    Robot robot;
    robot.Ask(
        [](app::Game& game) { robot::Stored<data::GenericStorage>(game).AllNotesUnlocked.SetValue(true); });
    robot.Do("until lifted/all_notes; wait 0.5");
    const std::string before = robot.Ask(DistancesOfThePointer);
    robot.Ask(robot::ResizeWindow<450, 1130>);
    // Gives the layout time to follow the new size before the distances are compared.
    robot.Wait(0.2);
    EXPECT_EQ(robot.Ask(DistancesOfThePointer), before);
    robot.Do("tap lifted/all_notes; gone all_notes_tutorial");
}

}  // namespace
}  // namespace game
