/*
 * Drives a running game with text commands and checks what they did or why they failed. Code
 * handed to Ask gets the game itself, and the tests use it to build nodes, write files or log
 * errors. The buttons of the test scene write each click or drag into their own label, and the
 * robot reads that label back as the result.
 */
#include <gmock/gmock.h>
#include <gtest/gtest-spi.h>
#include <gtest/gtest.h>

#include "app/Game.h"
#include "engine/app/Application.h"
#include "engine/base/DateTime.h"
#include "engine/data/Files.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "engine/ui/PointerHandlers.h"
#include "robot/LevelPlayer.h"
#include "robot/Robot.h"

namespace robot {
namespace {

using namespace engine;
using testing::ContainsRegex;

// The gallery lies still below what the tests put on the screen.
const SessionOptions Quiet{.gameOptions = {"--gallery"}};

// A button that shows the last thing that was done to it.
class Button final : public Component, public IPointerClickHandler, public IDragHandler {
    void OnPointerClick(const PointerData&) override { Say("clicked"); }
    void OnDrag(const PointerData&) override { Say("dragged"); }
    // This replaces the text by which the robot may have found the button, so after a tap the
    // tests address it by its node name.
    void Say(const char* what) { GetNode().Find<Label>()->SetText(what); }
};

Node& Put(Node& canvas, const char* name, const char* text, Vector2 position) {
    Node& node = Node::Create(name, &canvas);
    node.SetSizeDelta({200, 100});
    node.SetAnchoredPosition(position);
    node.Add<Label>().SetText(text);
    return node;
}

// Two nodes share the name "row" so that "row#1" and "row#2" have something to choose between. The
// bold tag in "Play <b>now</b>" shows that "Play now" finds a label in spite of its markup.
void BuildScene(app::Game&) {
    Node& canvas = Node::Create("screen");
    canvas.Add<Canvas>().SetSortingOrder(1);
    canvas.Add<Raycaster>();
    Put(canvas, "play", "Play <b>now</b>", {0, 200}).Add<Button>();
    Put(canvas, "row", "one", {0, 0}).Add<Button>();
    Put(canvas, "row", "two", {0, -200}).Add<Button>();
}

// The sorting order 2 lies above the 1 of BuildScene, and with its own raycaster the veil takes
// the pointer before the buttons do.
void CoverAll(app::Game&) {
    Node& cover = Node::Create("cover");
    cover.Add<Canvas>().SetSortingOrder(2);
    cover.Add<Raycaster>();
    Put(cover, "veil", "", {}).SetSizeDelta({640, 1136});
}

// Turns the exception into its text. A command that unexpectedly succeeds gives "it worked", which
// then fails the comparison.
std::string WhyNot(Robot& robot, const char* command) {
    try {
        robot.Do(command);
        return "it worked";
    } catch (const std::exception& error) {
        return error.what();
    }
}

TEST(RobotTest, PlaysByNamesTextsAndPlaces) {
    Robot robot(Quiet);
    robot.Ask(BuildScene);
    robot.Tap("Play now");
    EXPECT_EQ(robot.Text("screen/play"), "clicked");
    robot.Tap("two");
    EXPECT_EQ(robot.Text("row#2"), "clicked");
    robot.Do("drag screen/row#1 320,700 0.1");
    EXPECT_EQ(robot.Text("row#1"), "dragged");
}

TEST(RobotTest, SaysWhyItCannot) {
    Robot robot(Quiet);
    robot.Ask(BuildScene);
    EXPECT_THAT(WhyNot(robot, "tap nobody"), ContainsRegex("RobotTest.cpp:[0-9]+: nothing shows 'nobody'"));
    EXPECT_TRUE(WhyNot(robot, "fly").contains("does not know 'fly'"));
    robot.Ask(CoverAll);
    EXPECT_TRUE(WhyNot(robot, "tap play").ends_with("'play' is covered by 'veil'"));
    EXPECT_TRUE(WhyNot(robot, "quit; tap play").contains("does not run"));
    // Without the gallery option the game goes to its first level, where the dialog for beginners
    // lies over the board.
    Robot beginner;
    EXPECT_TRUE(WhyNot(beginner, "until board; right").ends_with("HowToPlaySudokuDialog covers the board"));
}

TEST(RobotTest, KillsTheGameAndStartsItAgainInTheSameFolder) {
    Robot robot(Quiet);
    const std::string folder = robot.Options().folder;
    robot.Do("date 2025-12-24T18:00:00");
    robot.Ask([](app::Game& game) -> std::string {
        WriteFile(game.Services().Resolve<Application>().Folder().Data() + "/kept", "yes");
        return {};
    });
    robot.Kill();
    EXPECT_EQ(ReadFile(folder + "/data/kept"), "yes");
    // The date set before the kill still holds afterwards; the clock may have run on since, hence
    // "at least".
    EXPECT_TRUE(DateTime(std::stoll(robot.Do("clock"))) >= DateTime(2025, 12, 24, 18));
    EXPECT_EQ(robot.Quit(), 0);
    EXPECT_THROW(robot.Tap("play"), std::runtime_error);
}

TEST(RobotTest, FailsATestThatDidNotAnnounceWhatTheGameComplainsOf) {
    // The robot is destroyed when the lambda returns, so its verdict on the complaints falls
    // inside the statement that EXPECT_NONFATAL_FAILURE watches. That macro wants exactly one
    // failure: in the last case "roof" is satisfied and "cellar" alone is missing.
    const auto play = [](const std::vector<std::string>& expected) {
        Robot robot(Quiet);
        for (const std::string& part : expected) robot.ExpectComplaint(part);
        robot.Ask([](app::Game&) { LogError("the roof leaks\nin two places"); });
    };
    play({"roof"});
    EXPECT_NONFATAL_FAILURE(play({}), "the roof leaks");
    EXPECT_NONFATAL_FAILURE(play({"roof", "cellar"}), "did not complain of: cellar");
}

TEST(RobotTest, RefusesOptionsThatTheGameWouldPassOver) {
    EXPECT_THROW(Robot({.language = "Hindi"}), std::invalid_argument);
    EXPECT_THROW(Robot({.theme = "pink"}), std::invalid_argument);
    EXPECT_THROW(Robot({.remote = "{cut"}), std::invalid_argument);
}

TEST(RobotTest, RunsNoFramesWhileTheGameIsHidden) {
    Robot robot;
    LevelPlayer player(robot);
    player.BeginFirstLevel();
    const int time = player.Time();
    const DateTime left(std::stoll(robot.Do("clock")));
    robot.Do("hide; wait 100; show");
    // The level's own time stands still within a second, while the clock below has moved on by the
    // hidden 100 seconds.
    EXPECT_NEAR(player.Time(), time, 1);
    EXPECT_TRUE(DateTime(std::stoll(robot.Do("clock"))) >= left.AddSeconds(99));
    robot.Do("hide");
    EXPECT_EQ(robot.Quit(), 0);
}

TEST(RobotTest, SeesTheScreen) {
    Robot robot(Quiet);
    const Picture empty = robot.Shoot();
    EXPECT_EQ(empty.width, 640);
    robot.Ask(BuildScene);
    EXPECT_NE(robot.Shoot().pixels, empty.pixels);
}

}  // namespace
}  // namespace robot
