#include <fmt/format.h>
#include <gtest/gtest.h>

#include "engine/base/DateTime.h"
#include "robot/LevelPlayer.h"

namespace game {
namespace {

using Lines = std::vector<std::string>;

// A new player with the settings that the game is shipped with. He writes down what he meets between puzzles.
struct Evening : testing::Test {
    void Note(const char* what) { diary.push_back(fmt::format("{}: {}", puzzle, what)); }
    bool NoteIfShown(const char* element, const char* what) {
        const bool isShown = robot.Shows(element);
        if (isShown) Note(what);
        return isShown;
    }
    void LetItArrive() {
        player.WaitForInput();
        robot.Wait(0.6);
    }

    void Begin() {
        robot.Until("board");
        LetItArrive();
        if (NoteIfShown("all_notes_tutorial", "pointer at all notes")) {
            robot.Do("tap 320,150; gone all_notes_tutorial");
        }
    }

    void Win() {
        player.SolveAllButOne();
        robot.Do("listen");
        player.EnterRight();
        LookAtResult();
    }

    void LookAtResult() {
        robot.Until("final_screen");
        LetItArrive();
        if (robot.Do("heard").contains("SfxLevelUpRegular")) Note("new rank");
        // Later comparisons come by chance.
        wasCompared = wasCompared || NoteIfShown("final_screen/message", "comparison with others");
        if (NoteIfShown("sign_in_dialog", "suggestion to sign in")) {
            robot.Do("tap sign_in_dialog/close; gone sign_in_dialog");
        }
        if (NoteIfShown("offer_plate", "offer of hints")) {
            robot.Do(
                "tap offer_plate; until offer_dialog; wait 0.5; tap take; until receive_dialog; wait 0.5");
            robot.Do("tap receive_dialog/continue; gone receive_dialog");
        }
    }

    // From the ninth win on, the only button of a result leads to the race.
    void FollowRace() {
        robot.Tap("final_screen/on");
        LetItArrive();
        if (NoteIfShown("unlock_events", "pointer at a race"))
            robot.Do("tap lifted/climb_race; tap race_help/ok");
        robot.Wait(3);
        if (NoteIfShown("stage_completed", "stage won")) robot.Do("tap stage_completed/take; wait 2");
    }

    void Choose(const std::string& difficulty) {
        ++puzzle;
        robot.Do("tap new_game; wait 0.5");
        robot.Tap(difficulty);
        Begin();
    }

    // The first event of this Monday is the climb.
    robot::Robot robot{{.utcTicks = engine::DateTime(2025, 3, 17, 19).Ticks(), .isNew = true}};
    robot::LevelPlayer player{robot};
    int puzzle = 1;
    bool wasCompared = false;
    Lines diary;
};

TEST_F(Evening, EachThingComesInItsTurnUpToTheThirteenthWin) {
    robot.Do("tap 'Agree and start'; tap 'I know the rules'");
    Begin();
    EXPECT_FALSE(robot.Shows("tools/all_notes"));
    robot.Do("wrong; tap tools/undo; listen");
    player.Solve();
    LookAtResult();

    Choose("Easy");
    Win();

    // He gets stuck, and spends the hint of the puzzle and all his own.
    Choose("Easy");
    for (int i = 0; i < 4; ++i) robot.Do("tap tools/hint; wait 1");
    EXPECT_TRUE(robot.Shows("hint/video"));
    Win();

    // The result leads home, where the puzzle of the day has opened. He has a look at it.
    robot.Do("tap final_screen/on; until unlock_events; wait 1; tap 'Daily puzzle'");
    robot.Do("tap how_to_play_daily_dialog/ok; gone how_to_play_daily_dialog");
    robot.Do("tap daily_screen/back; gone daily_screen");

    // Supper comes in between.
    Choose("Medium");
    robot.Do("right; right; tap tools/all_notes; wait 1");
    const std::string board = player.State();
    robot.Restart();
    robot.Tap("main_screen/continue");
    Begin();
    EXPECT_EQ(player.State(), board);
    Win();

    robot.Do("tap final_screen/home; gone final_screen");
    while (puzzle < 13) {
        if (puzzle >= 9) FollowRace();
        Choose("Easy");
        Win();
    }

    EXPECT_EQ(diary, (Lines{"2: pointer at all notes", "2: comparison with others", "3: new rank",
                            "4: offer of hints", "5: new rank", "9: new rank", "9: pointer at a race",
                            "11: stage won", "13: suggestion to sign in"}));
    EXPECT_EQ(robot.Text("facts/points/value"), "1 400");
    FollowRace();
    robot.Do("tap race_screen/back; gone race_screen");
    EXPECT_EQ(robot.Text("rank/name"), "Gardener I");
    EXPECT_FALSE(robot.Shows("main_screen/continue"));
}

}  // namespace
}  // namespace game
