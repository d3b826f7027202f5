/*
 * Plays the level sets through a simulated player, from the first sight of a set to its
 * completion, with kills, lost connections, changed settings and midnight in between. A test
 * usually fixes the remote settings, reaches the main screen, and then goes round the loop of
 * path, level and result with the shared steps. Small functions run on the game's services to
 * report what the labels do not tell, or to put counters where a test needs them. Some tests look
 * or leave in the middle of an animation, so their waits are part of what they check.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "data/levels/ILevelInfosManager.h"
#include "data/statistics/IGeneralStatistics.h"
#include "engine/data/Files.h"
#include "engine/data/Resources.h"
#include "engine/data/json/Json.h"
#include "engine/scene/Node.h"
#include "meta/levelsets/LevelSetSteps.h"
#include "meta/levelsets/LevelSetsStorage.h"
#include "meta/levelsets/path/LevelPathWidget.h"
#include "meta/levelsets/screen/LevelSetScreenView.h"
#include "model/LevelDefinition.h"
#include "model/LevelInfo.h"
#include "model/saving/LevelSerializer.h"
#include "robot/Questions.h"
#include "sdk/simulation/Simulation.h"
#include "tools/debug/DebugSteps.h"
#include "ui/activities/IInputBlock.h"

namespace levelsets {
namespace {

using robot::LevelPlayer;
using robot::Robot;
using testing::HasSubstr;

std::string Reports(app::Game& game) {
    return engine::Json(game.Services().Resolve<sdk::Simulation>().CallsOf("appMetrica.reportEvent"))
        .ToText();
}

// Counts the places where the text occurs in all reports so far, and gives 0 if there are none.
// The part should be long enough to fit one kind of event only.
std::size_t CountReports(Robot& robot, const std::string& part) {
    const std::string all = robot.Ask(Reports);
    std::size_t count = 0;
    for (std::size_t at = all.find(part); at != std::string::npos; at = all.find(part, at + 1)) ++count;
    return count;
}

// The cast throws std::bad_cast when another screen is current, so the path of a set must be open
// first.
engine::Node& PathScreen(app::Game& game) {
    return dynamic_cast<LevelSetScreenView&>(*game.Services().Resolve<ui::IScreensManager>().CurrentScreen())
        .GetNode();
}

// Returns the screen positions of the levels that have views.
std::string Road(app::Game& game) {
    std::string text;
    // With one line per view, tests can compare the whole text to see that the path is unchanged,
    // or count line ends to see how many views exist.
    for (const LevelPathWidget* level : PathScreen(game).FindAllDown<LevelPathWidget>()) {
        const engine::Node& node = level->GetNode();
        text += fmt::format("{} {:.0f},{:.0f}\n", node.Name(), node.Position().x, node.Position().y);
    }
    return text;
}

// Returns the level on which the avatar stands.
std::string AvatarLevel(app::Game& game) {
    const engine::Node& avatar = *PathScreen(game).FindNode("player");
    for (const LevelPathWidget* level : PathScreen(game).FindAllDown<LevelPathWidget>()) {
        const engine::Vector2 away = level->GetNode().Position() - avatar.Position();
        // The avatar stands on a level only if it is visible and less than one unit away. While it
        // is hidden or between two levels, the answer is "none".
        if (avatar.IsActiveInHierarchy() && std::abs(away.x) + std::abs(away.y) < 1)
            return level->GetNode().Name();
    }
    return "none";
}

// Gives the version and the index, which counts from 0: "v2/4" is a fetched level, and "0/4" is
// one of the game's own.
std::string NextSix(app::Game& game) {
    const auto level = SetOf(game, "6x6").GetCurrentLevel();
    return level ? fmt::format("{}/{}", level->Definition()->version, level->index) : "none";
}

std::string AllPoints(app::Game& game) {
    return std::to_string(game.Services()
                              .Resolve<statistics::IStatisticsManager>()
                              .Get<statistics::IGeneralStatistics>()
                              ->Points());
}

class EverySet : public testing::TestWithParam<std::pair<const char*, const char*>> {};

TEST_P(EverySet, ALevelSurvivesAKillAndIsPlayedToItsEnd) {
    const auto [id, title] = GetParam();
    Robot robot({.remote = Undisturbed()});
    LevelPlayer player(robot);
    robot::ReachMainScreen(robot);
    const std::string classic = robot.Ask(robot::ClassicLevelText);
    robot.Do("offline");
    OpenSet(robot, id);
    const std::string road = robot.Ask(Road);
    StartSetLevel(robot);
    EXPECT_EQ(robot.Text("level_name"), title);
    for (int i = 0; i < 3; ++i) player.EnterRight();
    // Eleven seconds bring the clock past 00:10, so the caption after the kill can be recognized
    // by "00:1".
    robot.Wait(11);
    const std::string begun = player.State();

    robot.Kill();
    OpenSet(robot, id);
    EXPECT_EQ(robot.Ask(Road), road);
    EXPECT_EQ(robot.Text("play/label"), "Continue");
    EXPECT_THAT(robot.Text("play/caption"), HasSubstr("00:1"));
    StartSetLevel(robot);
    EXPECT_EQ(player.State(), begun);
    WinAndReturn(robot);
    // Right after the return the avatar has not arrived yet. Two seconds later it stands on
    // level_2, since the names count from 1 and one level is won.
    EXPECT_EQ(robot.Ask(AvatarLevel), "none");
    robot.Wait(2);
    EXPECT_EQ(robot.Ask(AvatarLevel), "level_2");
    EXPECT_EQ(robot.Text("award/count"), "1/15");
    EXPECT_EQ(robot.Text("play/label"), "Play");
    EXPECT_EQ(robot.Ask(robot::ClassicLevelText), classic);
    robot.Do("key escape; until level_sets_screen; wait 0.5; key escape; until main_screen");
}

// The last argument makes the id of the set the name of the test, so an id may hold only letters,
// digits and underscores.
INSTANTIATE_TEST_SUITE_P(LevelSets, EverySet,
                         testing::Values(std::pair("top_hardest", "Summit"), std::pair("16x16", "Giants"),
                                         std::pair("6x6", "Little ones"),
                                         std::pair("samurai", "Five in one")),
                         [](const auto& set) { return std::string(set.param.first); });

TEST(LevelSetsPlay, NewSetsAreAnnouncedOnceAndMarkedUntilTheyAreSeen) {
    Robot robot({.remote = OnlySixes(3, 2, "", 600)});
    LevelPlayer(robot).BeginFirstLevel();
    robot::WinLevel(robot);
    robot.Do("until to_sets/bubble 20; tap final_screen/home; until main_screen; wait 1");
    EXPECT_TRUE(robot.Shows("sets_new"));
    robot.Do("tap bottom_panel/sets; gone main_screen");
    EXPECT_TRUE(robot.Shows("set_6x6/new"));
    // Opening the list clears the mark on the tab at once, but the mark on the set stays until the
    // list is opened again.
    EXPECT_FALSE(robot.Shows("sets_new") || robot.Shows("set_samurai"));
    EXPECT_THAT(robot.Text("set_6x6/status"), HasSubstr("+1 200 "));
    robot.Do("tap bottom_panel/home; gone level_sets_screen; tap bottom_panel/sets; gone main_screen");
    EXPECT_FALSE(robot.Shows("set_6x6/new"));
    EXPECT_EQ(CountReports(robot, R"("category_unlocked":"undefined")"), 1);
    EXPECT_EQ(CountReports(robot, R"("categories":{"6x6":"unlocked"})"), 1);

    // The category has no "enabled" of its own and so counts as off. With no set left, the tab
    // disappears.
    robot.Options().remote = R"({"level_sets_settings": {"enabled": true, "categories": [{"id": "6x6"}]}})";
    robot.Restart();
    robot.Do("until main_screen; wait 2");
    EXPECT_FALSE(robot.Shows("bottom_panel/sets"));
}

TEST(LevelSetsPlay, FreeLevelsRunOutAndComeBackAtMidnight) {
    Robot robot({.utcTicks = engine::DateTime(2025, 3, 12, 12).ToUtc().Ticks(), .remote = OnlySixes(9, 2)});
    LevelPlayer player(robot);
    robot::ReachMainScreen(robot);
    OpenSet(robot, "6x6");
    StartSetLevel(robot);
    WinAndReturn(robot);
    EXPECT_EQ(robot.Ask(AllPoints), "20");
    StartSetLevel(robot);
    player.Lose();
    robot.Do("tap ways_out/left; until level_set_screen; gone game_screen; wait 0.5");
    EXPECT_FALSE(robot.Shows("free_in") || robot.Shows("play/caption")) << "a loss gives the free level back";
    // The lost level is offered again: index 1, because only the one at 0 has been won.
    EXPECT_EQ(robot.Ask(NextSix), "0/1");
    StartSetLevel(robot);
    WinAndReturn(robot);
    // Two wins have used up the two free levels of the day. The clock started at noon, so a little
    // less than 12 hours remain and the hours read 11.
    EXPECT_EQ(robot.Text("play/caption"), "Watch a short video first");
    EXPECT_THAT(robot.Text("free_in"), HasSubstr("11"));

    // The first request for a video gets no answer, and the button must work again afterwards. The
    // next video is closed early, and the one after it runs to its end and opens the level.
    robot.Do("answer ads.show never; wait 2; tap level_set_screen/play; wait 20");
    robot.Do("tap level_set_screen/play; until sample_film; tap sample_film/close; wait 4");
    EXPECT_EQ(robot.Ask(robot::CurrentScreen), "LevelSetScreenView") << "half a video pays nothing";
    robot.Do("tap level_set_screen/play; until game_screen; gone level_set_screen");
    player.WaitForInput();
    robot.Do("tap navigation/back; tap leave_dialog/leave; gone game_screen");
    // No second video is needed here, because the level in progress keeps the price at which it
    // was started.
    StartSetLevel(robot);
    EXPECT_EQ(robot.Ask([](app::Game& game) -> std::string {
        return SetOf(game, "6x6").GetCurrentLevel()->price == model::LevelPrice::Ad ? "video" : "free";
    }),
              "video");
    WinAndReturn(robot);

    // 23:59:50 and 3 seconds is still the old day. Ten more seconds reach 00:00:03, and the free
    // levels are back.
    robot.Do("date 2025-03-12T23:59:50; wait 3");
    EXPECT_TRUE(robot.Shows("free_in"));
    robot.Wait(10);
    EXPECT_FALSE(robot.Shows("free_in") || robot.Shows("play/caption"));
    StartSetLevel(robot);
    EXPECT_EQ(CountReports(robot, R"("categories":{"6x6":"start"})"), 1);
}

TEST(LevelSetsPlay, ALostLevelOfASetThatIsSwitchedOffIsLeftForTheOthers) {
    TempFolder folder;
    Robot robot({.folder = folder.Path(), .remote = OnlySixes(9, 2)});
    robot::ReachMainScreen(robot);
    OpenSet(robot, "6x6");
    StartSetLevel(robot);
    // Switches 6x6 off and samurai on while a level of 6x6 is on the screen. Hiding and showing
    // the game gives it the occasion to take over the new settings.
    engine::WriteFile(folder / "services/remote.json", Undisturbed(R"("level_sets_settings": {"enabled": true,
        "categories": [{"enabled": true, "id": "samurai", "levels_count": 9}]})"));
    robot.Do("hide; wait 1; show; wait 2");
    LevelPlayer(robot).Lose();
    robot.Do(
        "tap ways_out/left; until set_samurai; gone game_screen; wait 0.5; key escape; until main_screen");
}

TEST(LevelSetsPlay, TheWayBackLeadsToTheTabOneCameFrom) {
    Robot robot({.remote = Undisturbed()});
    robot::ReachMainScreen(robot);
    robot.Do("tap bottom_panel/friends; gone main_screen; tap bottom_panel/sets; gone social_screen");
    // Visits to single sets must not change where the list itself leads back to.
    for (const char* set : {"set_6x6", "set_samurai"})
        robot.Do(std::string("tap ") + set + "; gone level_sets_screen; key escape; gone level_set_screen");
    robot.Do("key escape; until social_screen; wait 0.5; key escape; until main_screen");
}

TEST(LevelSetsPlay, TheLastWinCompletesTheSet) {
    Robot robot({.remote = OnlySixes(3, -1)});
    robot::ReachMainScreen(robot);
    robot.Ask(SetWins<"6x6", 2>);
    OpenSet(robot, "6x6");
    StartSetLevel(robot);
    WinAndReturn(robot);
    EXPECT_FALSE(robot.Shows("level_set_screen/play"));
    // Escape must leave the dialog open, since its text is read afterwards.
    robot.Do("until set_completed_dialog; wait 1; key escape; wait 1");
    EXPECT_EQ(robot.Text("set_completed_dialog/status"), "Completed");
    robot.Do("tap back_to_sets; gone set_completed_dialog; wait 1; tap 320,250; wait 1");
    EXPECT_EQ(robot.Ask(robot::CurrentScreen), "LevelSetsScreenView");
    EXPECT_EQ(CountReports(robot, R"("categories":{"6x6":"finish"})"), 1);
    EXPECT_EQ(CountReports(robot, R"("category_completed":{"open":"6x6"})"), 1);
}

// Leaves the state as if the game had been closed on the result of the 15th win.
void LeaveAdvancePending(app::Game& game) {
    ILevelSet& set = SetOf(game, "6x6");
    set.Statistics().SetFinishedCount(15);
    set.Storage().HasCompletedLevel.SetValue(true);
}

TEST(LevelSetsPlay, AStageOfTheAchievementInterruptsTheAdvance) {
    Robot robot({.remote = Undisturbed()});
    robot::ReachMainScreen(robot);
    robot.Ask(LeaveAdvancePending);
    robot.Do("tap bottom_panel/sets; until level_set_screen");
    // The screen opens with the count from before the last win and moves on to 15 only with the
    // advance.
    EXPECT_EQ(robot.Text("award/count"), "14/15");
    robot.Do("until achievement_dialog; wait 3");
    EXPECT_TRUE(robot.Text("achievement_dialog/message").starts_with("Your next goal:"));
    // The avatar waits for the dialog to be closed; 15 wins then put it on level_16.
    EXPECT_EQ(robot.Ask(AvatarLevel), "none");
    robot.Do("tap lovely; wait 2");
    EXPECT_EQ(robot.Ask(AvatarLevel), "level_16");
    EXPECT_TRUE(robot.Shows("level_16") && robot.Shows("level_18"));
    EXPECT_EQ(robot.Text("award/count"), "15/50");
    EXPECT_EQ(robot.Text("award/goal"), "Solve 50 puzzles in the Little ones set");
    // Only levels near the player have views, so their number stays small however long the path
    // is.
    EXPECT_LE(std::ranges::count(robot.Ask(Road), '\n'), 20);
}

// Has to run after LeaveAdvancePending, whose 15 wins reach a stage. With the flag cleared, the
// advance runs without the dialog of the achievement.
void ForgetStage(app::Game& game) {
    SetOf(game, "6x6").Storage().IsAchievementDirty.SetValue(false);
}

TEST(LevelSetsPlay, LeavingDuringTheAdvanceLeavesNothingBehind) {
    Robot robot({.remote = OnlySixes(15, -1)});
    robot::ReachMainScreen(robot);
    // Puts the list of sets beneath the path, so that Back has a screen to return to.
    robot.Do("tap bottom_panel/sets; gone main_screen");
    // The first round leaves while a stage is due, the others at three moments of a plain advance.
    for (const auto& [isStage, seconds] : {std::pair(true, 0.5), {false, 0.1}, {false, 0.5}, {false, 1.0}}) {
        robot.Ask(LeaveAdvancePending);
        if (!isStage) robot.Ask(ForgetStage);
        robot.Ask([](app::Game& game) {
            game.Services().Resolve<ui::IScreensManager>().Open<LevelSetScreenView>(
                LevelSetScreenData("6x6", true));
        });
        robot.Wait(seconds);
        // The back key would be ignored while input is blocked; a link or a restore leaves the screen all the
        // same.
        robot.Ask([](app::Game& game) { game.Services().Resolve<ui::IScreensManager>().Back(); });
        robot.Wait(2);
        // The names of the screen and the dialog are joined, so the comparison also fails if a
        // dialog is left open.
        EXPECT_EQ(robot.Ask(robot::CurrentScreen) + robot.Ask(robot::CurrentDialog), "LevelSetsScreenView")
            << seconds;
        EXPECT_EQ(robot.Ask([](app::Game& game) -> std::string {
            return game.Services().Resolve<ui::IInputBlock>().IsEnable() ? "blocked" : "free";
        }),
                  "free")
            << seconds;
    }
}

TEST(LevelSetsPlay, LevelsAreFetchedAheadAndBadOnesAreReplaced) {
    TempFolder folder;
    engine::CreateFolder(folder / "services/content/sixes/v2");
    // Copies nine of the game's own levels into the folder that plays the server, two more than
    // the set of 7 will use.
    for (int i = 0; i < 9; ++i) {
        const std::string level =
            engine::Resources().Text(fmt::format("Levels/Sets/6x6/{}", 500 + i)).value();
        engine::WriteFile(folder / fmt::format("services/content/sixes/v2/{}.json", i), level);
    }
    engine::WriteFile(folder / "services/http.json", R"({"https://content.example/": "content"})");
    Robot robot({.folder = folder.Path(), .remote = OnlySixes(7, -1, "https://content.example/sixes/v2")});
    const std::string cache = folder / "data/LevelSets/6x6/v2";
    robot.Wait(5);
    // Before the first win, the five levels from 0 to 4 are fetched ahead.
    EXPECT_THAT(engine::ListFiles(cache),
                testing::ElementsAre("0.json", "1.json", "2.json", "3.json", "4.json"));

    robot.Do("offline");
    EXPECT_EQ(robot.Ask(NextSix), "v2/0");
    robot.Ask(SetWins<"6x6", 4>);
    // The file now breaks off inside its JSON, and the four wins have made it the next level to be
    // played.
    engine::WriteFile(cache + "/4.json", R"({"problem":"12)");
    robot.ExpectComplaint("4.json is damaged");
    robot.AllowComplaint("no puzzle");
    EXPECT_EQ(robot.Ask(NextSix), "0/4") << "the game's own level stands in";

    robot.Do("wait 3; online");
    // The answer is dropped. Asking gives the game the occasion to fetch the level again during
    // the wait.
    robot.Ask(NextSix);
    robot.Wait(3);
    EXPECT_EQ(robot.Ask(NextSix), "v2/4");
    // Five levels from index 4 on would reach 8, but the set ends at index 6, which makes 7 files.
    EXPECT_EQ(engine::ListFiles(cache).size(), 7) << "nothing is fetched beyond the end of the set";
}

TEST(LevelSetsPlay, ATesterSetsTheWins) {
    Robot robot({.remote = Undisturbed()});
    robot::ReachMainScreen(robot);
    cheats::OpenDebugScreen(robot);
    // The field works out the sum, so 990-1 sets 989 wins, and the avatar then stands on
    // level_990.
    EXPECT_EQ(cheats::Enter(robot, "samurai", "990-1"), "989");
    robot.Do("key escape; gone debug_screen; wait 1");
    robot.Ask(robot::CloseDialogs);
    OpenSet(robot, "samurai");
    EXPECT_EQ(robot.Ask(AvatarLevel), "level_990");
    EXPECT_LE(std::ranges::count(robot.Ask(Road), '\n'), 14);
}

}  // namespace

}  // namespace levelsets
