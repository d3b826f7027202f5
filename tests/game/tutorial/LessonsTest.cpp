/*
 * Plays the lessons of a new player through the robot, from the question about his skill to the
 * main screen. The helpers build on one another: Begin answers the first screens, FollowTheHand
 * does the guided part, FinishFirstLesson solves the rest and BeginSecondLesson goes on from
 * there. ReportedSteps turns the logged analytics into a short line, by which the tests tell how
 * far the player came. The cases include a killed game, leaving early, a lost network and a
 * damaged lesson.
 */
#include <filesystem>
#include <gtest/gtest.h>

#include "TempFolder.h"
#include "engine/data/Files.h"
#include "engine/data/Resources.h"
#include "engine/data/json/Json.h"
#include "engine/scene/World.h"
#include "game/screen/GameScreenData.h"
#include "game/screen/GameScreenView.h"
#include "game/tutorial/ITutorialService.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"
#include "services/analytics/LoggedReports.h"
#include "ui/activities/IScreensManager.h"

namespace game {
namespace {

using robot::Robot;

// Needs a robot made with isNew, as others are not asked these questions. Logging starts before
// the skill is chosen, so that the "start" of the lessons is in the log.
void Begin(Robot& robot, const char* skill) {
    robot.Tap("Agree and start");
    robot.Until("skill_check");
    analytics::LogReports(robot);
    robot.Tap(skill);
}

// Plays from the start of the first lesson to the point where the player is left alone with it.
void FollowTheHand(Robot& robot) {
    // Only the first cell is tapped. For the digits 1 and 4 the keys are enough, as the lesson has
    // moved on to their cells itself.
    robot.Do("until 'Tap here'; tap cell#14; until 'Tap the 2'; tap number_key#2; until 'Tap the 1'");
    robot.Do("tap number_key#1; until 'Tap the 4'; tap number_key#4; until 'Now finish it yourself'");
}

void FinishFirstLesson(Robot& robot) {
    FollowTheHand(robot);
    robot::LevelPlayer(robot).Solve();
    robot.Do("until lesson_done; wait 0.5");
}

void BeginSecondLesson(Robot& robot) {
    FinishFirstLesson(robot);
    robot.Do("tap go_on; until 'Digits 1 to 6'; wait 1.5");
}

// Returns what was reported of the lessons: "start 1 -2" when the player left in the second step.
std::string ReportedSteps(Robot& robot) {
    // A report that is plain text, such as "start" or "finished", is taken as it stands. The
    // others hold a step: a completed step 4 becomes "4 " and a skipped one "-4 ". A blank follows
    // each entry, so the expected texts end in one too. The log covers the time since the game
    // last started, hence nothing from before a kill turns up.
    std::string steps;
    for (const std::string& line : analytics::LoggedReports(robot, R"({"onboarding_tutorial":)")) {
        const engine::Json report = engine::Json::Parse(line)["onboarding_tutorial"];
        if (report.IsText()) {
            steps += report.As<std::string>() + " ";
        } else {
            const engine::Json* skipped = report.Find("skipped");
            const engine::Json& step = skipped ? *skipped : report["step_completed"];
            steps += (skipped ? "-" : "") + std::to_string(step.Get<int>("step_number")) + " ";
        }
    }
    return steps;
}

TEST(Lessons, TeachByDoing) {
    Robot robot({.isNew = true});
    Begin(robot, "I am new to it");
    robot.Until("Tap here");
    EXPECT_FALSE(robot.Shows("tools/undo"));
    // Nothing happens at a tap on a given digit or a hidden cell, nor at the phone's back key.
    robot.Do("tap cell#15; tap cell#1; key escape; wait 1");
    EXPECT_TRUE(robot.Shows("Tap here"));

    robot.Tap("cell#14");
    robot.Until("Tap the 2");
    // The finger goes down and stays down, so the bubble has to vanish at the press and not at the
    // release.
    robot.Do("press 'number_key#2'; wait 0.3");
    EXPECT_FALSE(robot.Shows("Tap the 2"));  // the finger is already on the key
    // The finger leaves the key before it is lifted, so no 2 is entered. The 1 that follows is the
    // wrong digit for this cell.
    robot.Do("move 320,500; release; tap number_key#1; wait 1");
    EXPECT_TRUE(robot.Shows("One row"));  // a wrong digit leads nowhere
    robot.Tap("number_key#2");
    robot.Do("until 'Tap the 1'; until 'One box'");
    robot.Tap("number_key#1");
    robot.Do("until 'Tap the 4'; until 'One column'");
    robot.Tap("number_key#4");
    robot.Until("Now finish it yourself");
    // A touch after the last bubble is enough to bring back the tools that the lesson hid.
    robot.Do("wait 1; tap 320,150; until tools/undo");

    robot::LevelPlayer player(robot);
    player.Solve();
    // There are two lessons, so the progress stands at 50% after the first and at 100% after the
    // second.
    robot.Do("until 50%; key escape; wait 0.5; tap Continue");
    robot.Do("until 'Digits 1 to 6'; wait 1.5");
    // No cell is tapped before the key: the lesson must have selected one already.
    robot.Do("tap number_key#2; wait 0.1");
    EXPECT_TRUE(robot.Text("board").ends_with("4 2 6 5")) << "the last cell of a box is ready for its digit";
    player.Solve();
    robot.Do("until 100%; wait 0.5; tap Start");
    robot.Until("main_screen");
    EXPECT_FALSE(robot.Shows("main_screen/continue"));
    EXPECT_EQ(ReportedSteps(robot), "start 1 2 3 4 5 6 7 8 9 10 finished ");
    robot.Kill();
    robot.Until("main_screen");
}

TEST(Lessons, BeginAnewAfterTheGameDied) {
    Robot robot({.isNew = true});
    Begin(robot, "I am new to it");
    // The game dies in the middle of the guided part, so after the restart the hand begins again
    // at the first cell, without the question about skill. The next kill comes when that part is
    // over, and then the game opens on the main screen.
    robot.Do("until 'Tap here'; tap cell#14; until 'Tap the 2'; tap number_key#2; until 'One box'");
    robot.Kill();
    FollowTheHand(robot);
    // A player who has had the lessons does not get them again.
    robot.Kill();
    robot.Until("main_screen");
}

TEST(Lessons, TheSecondOneIsOverWhenTheGameDied) {
    Robot robot({.isNew = true});
    Begin(robot, "I am new to it");
    BeginSecondLesson(robot);
    robot::LevelPlayer(robot).EnterRight();
    robot.Kill();
    robot.Until("main_screen");
    // Step 9 was left open by the kill and is reported as skipped by the next start.
    EXPECT_EQ(ReportedSteps(robot), "-9 ");
    EXPECT_FALSE(robot.Shows("main_screen/continue"));
    // The first real puzzle has its own explanation, and all that the lessons hid.
    robot.Do("tap new_game; wait 0.5; tap Easy; tap 'Got it'; until fast_input");
}

TEST(Lessons, WaitForAPlayerWhoLooksAtTheSettings) {
    Robot robot({.isNew = true});
    Begin(robot, "I am new to it");
    FollowTheHand(robot);
    // Checks the wait from both sides: the tools are still hidden after this time, but then come
    // without a touch.
    robot.Do("step 36 0.25");
    EXPECT_FALSE(robot.Shows("tools/undo"));
    robot.Do("until tools/undo 1.5");  // also without a touch
    robot::LevelPlayer player(robot);
    // The two rounds are the two lessons, each with the button that leads on from it.
    for (const char* goOn : {"go_on", "Start"}) {
        player.EnterRight();
        // The settings are opened this soon after a digit to catch the lesson in the middle of its
        // reaction. On the way back the board must read as before, and the lesson must still be
        // solvable.
        robot.Wait(0.1);
        const std::string board = robot.Text("board");
        robot.Do("tap game_screen/settings; gone game_screen; key escape; until board; wait 1.5");
        EXPECT_EQ(robot.Text("board"), board);
        player.Solve();
        robot.Do("until lesson_done; wait 0.5");
        robot.Tap(goOn);
        robot.Wait(1.5);
    }
    EXPECT_TRUE(robot.Shows("main_screen"));
}

// Measured from the board, not from the window, as both nodes move when the window grows. Rounding
// keeps small differences between floats from counting.
std::string OffsetOfMessage(app::Game&) {
    const auto x = [](const char* name) { return engine::World::Current().FindNode(name)->Position().x; };
    return std::to_string(std::lround(x("lesson_message") - x("board")));
}

TEST(Lessons, TheHandStaysAtItsCellInAWindowThatGrows) {
    Robot robot({.isNew = true});
    Begin(robot, "I am new to it");
    robot.Until("Tap here");
    const std::string offset = robot.Ask(OffsetOfMessage);
    robot.Ask(robot::ResizeWindow<1280, 800>);
    robot.Wait(0.1);
    EXPECT_EQ(robot.Ask(OffsetOfMessage), offset);
}

// Opens the first lesson past the main screen, as one opened before. With openCount at 1 the test
// finds it at "Now finish it yourself", without the guided steps.
void ReopenFirstLesson(app::Game& game) {
    GameScreenData data;
    data.Level = game.Services().Resolve<ITutorialService>().GetLevel(0);
    data.Level->openCount = 1;
    game.Services().Resolve<ui::IScreensManager>().Open<GameScreenView>(std::move(data));
}

TEST(Lessons, GoOnFreelyWhenThePlayerComesBack) {
    Robot robot({.isNew = true});
    Begin(robot, "I play often");
    robot.Until("main_screen");
    robot.Ask(ReopenFirstLesson);
    robot.Do("until 'Now finish it yourself'; wait 1; tap cell#2");
    // The first mistake brings up the bubble about hints; the second does not.
    robot.Do("tap number_key#2; until hint_bubble; wait 0.3; tap number_key#1; gone hint_bubble");
    robot.Do("tap number_key#2; wait 2");
    EXPECT_FALSE(robot.Shows("hint_bubble"));
    // None of the guided steps 1 to 6 is reported. Reading does not empty the log, so the second
    // reading repeats the 7 and adds what leaving reported.
    EXPECT_EQ(ReportedSteps(robot), "7 ");
    robot.Tap("game_screen/back");
    robot.Until("main_screen");
    EXPECT_EQ(ReportedSteps(robot), "7 -7 ");
}

TEST(Lessons, CanBeLeftAtEveryStage) {
    // Each case plays to a certain stage, taps the way out that is offered there and names the
    // reports expected. The negative number at the end is the step in which the player left:
    // "start 1 -2 " means that he did the first and gave up in the second.
    const struct {
        void (*play)(Robot&);
        const char* wayOut;
        const char* steps;
    } cases[] = {
        {[](Robot& robot) { robot.Until("Tap here"); }, "Skip", "start 1 -2 "},
        {FollowTheHand, "Skip", "start 1 2 3 4 5 -6 "},  // at this step any other touch would go on
        {FinishFirstLesson, "skip_lessons", "start 1 2 3 4 5 6 7 -8 "},
        {BeginSecondLesson, "game_screen/back", "start 1 2 3 4 5 6 7 8 9 -9 "},
    };
    for (const auto& [play, wayOut, steps] : cases) {
        SCOPED_TRACE(steps);
        Robot robot({.isNew = true});
        Begin(robot, "I am new to it");
        play(robot);
        robot.Tap(wayOut);
        robot.Do("until main_screen; gone game_screen");
        EXPECT_EQ(ReportedSteps(robot), steps);
        EXPECT_FALSE(robot.Shows("main_screen/continue"));
        // A lesson that was left neither comes back at the next start nor is reported a second
        // time.
        robot.Kill();
        robot.Until("main_screen");
        EXPECT_EQ(ReportedSteps(robot), "");
    }
}

TEST(Lessons, NeedNoNetworkEvenInAGameThatDoes) {
    // The remote setting makes the game insist on a network. The lessons must run without one, and
    // the dialog may come only when the player leaves them.
    Robot robot({.isNew = true, .remote = R"({"require_internet_connection": true})"});
    Begin(robot, "I am new to it");
    robot.Do("offline");
    BeginSecondLesson(robot);
    robot.Do("tap game_screen/back; until no_network_dialog");
}

TEST(Lessons, EndAfterTheFirstWhenTheSecondCannotBeRead) {
    namespace fs = std::filesystem;
    // Kept as an absolute path, since the links made below have to work from another folder.
    const fs::path project = fs::current_path();
    const TempFolder damaged;
    engine::CreateFolder(damaged / "assets/Levels");
    for (const char* place : {"assets", "assets/Levels"}) {
        // Links everything from the real assets but two entries. The folder Levels has to be a
        // real one here, so that a different Tutorial pack can lie in it, and that pack is written
        // below.
        for (const fs::path& file : fs::directory_iterator(place)) {
            if (file.stem() != "Levels" && file.stem() != "Tutorial")
                fs::create_symlink(project / file, damaged / file.string());
        }
    }
    // The text of the first lesson alone takes the place of the pack, so the first can be read and
    // the second cannot.
    engine::WriteFile(damaged / "assets/Levels/Tutorial.pack",
                      *engine::Resources().Text("Levels/Tutorial/0"));
    // The robot's game starts in the folder that is current when the robot is made. The old folder
    // is set again right after that, as the whole test process shares it.
    fs::current_path(damaged.Path());
    Robot robot({.isNew = true});
    fs::current_path(project);

    Begin(robot, "I am new to it");
    FinishFirstLesson(robot);
    robot.Do("tap go_on; until main_screen");
}

TEST(Lessons, AreNotForThoseWhoKnowTheGame) {
    Robot player({.isNew = true});
    Begin(player, "I know the rules");
    player.Until("game_screen");
    // Gives an explanation time to appear before the check that there is none.
    player.Wait(3);
    EXPECT_FALSE(player.Shows("dim")) << "nothing stands between him and the puzzle";
    robot::LevelPlayer(player).EnterRight();

    Robot expert({.isNew = true});
    Begin(expert, "I play often");
    expert.Until("main_screen");
}

}  // namespace
}  // namespace game
