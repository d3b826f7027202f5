/*
 * Plays whole levels through the robot and checks what hints, notes, undo and erase do to the
 * board. Scripts given to the robot tap and wait like a player, while LevelPlayer enters digits.
 * Most checks compare a text of the board with one taken earlier in the same test. Killing the
 * game and tapping Continue shows what had been saved by then, and Ask runs a function inside the
 * game to set up or read what the screen does not offer.
 */
#include <gtest/gtest.h>

#include "data/levels/LevelPerksComponent.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "data/storage/GenericStorage.h"
#include "engine/scene/World.h"
#include "game/level/GameContext.h"
#include "game/screen/GameScreenView.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"

namespace game {
namespace {

TEST(ToolsPlay, TheAidsAreUsedAsAPlayerWould) {
    robot::Robot robot;
    robot::LevelPlayer player(robot);
    player.BeginFirstLevel();
    EXPECT_EQ(robot.Text("hint"), "Hint 1");  // the level's hint
    robot.Do("tap hint; tap hint; wait 0.5");
    EXPECT_EQ(robot.Text("hint"), "Hint 3");  // the player's own hints, of which a double tap takes none
    // Three separate taps use up the three hints left, so that the tap after them can only start a
    // video.
    robot.Do("tap hint; wait 0.5; tap hint; wait 0.5; tap hint; wait 0.5");
    const std::string before = robot.Text("board");
    robot.Do("tap hint; wait 0.5");
    EXPECT_EQ(robot.Text("board"), before);  // the video is still running
    robot.Do("gone sample_film");
    EXPECT_NE(robot.Text("board"), before);
    EXPECT_FALSE(robot.Shows("all_notes"));
    player.Solve();
    robot.Until("final_screen");
    EXPECT_FALSE(robot.Shows("auto_finish"));  // not in the first level of all

    robot.Do("tap final_screen/home; tap main_screen/new_game; wait 0.5; tap Hard; until all_notes_tutorial");
    robot.Do("tap all_notes; wait 2");
    // This text with the full notes is the reference for most of the later checks.
    const std::string notes = robot.Text("board");
    robot.Do("tap all_notes; wait 0.5");
    EXPECT_NE(robot.Text("board"), notes);
    robot.Do("tap all_notes; wait 0.5");
    EXPECT_EQ(robot.Text("board"), notes);
    // Undo has to bring back the notes that the wrong digit covered, not just empty the cell.
    player.EnterWrong();
    robot.Do("tap undo; wait 0.5");
    EXPECT_EQ(robot.Text("board"), notes);
    player.EnterWrong();
    robot.Do("tap erase; wait 0.5");
    EXPECT_NE(robot.Text("board"), notes) << "the notes of that cell went with its digit";
    // Switching the notes off and on fills in what erasing took from the cell, so the reference
    // holds again when the game is killed.
    robot.Do("tap all_notes; wait 0.5; tap all_notes; wait 1");
    robot.Kill();
    robot.Do("tap Continue; until board; wait 3");
    EXPECT_EQ(robot.Text("board"), notes);
    // One note is struck by hand, which makes the board differ from the full set. Only so can the
    // undo after the restart tell the player's own notes from newly made ones.
    robot.Do("tap tools/notes; tap cell#2; tap number_key#2; tap tools/notes; wait 0.5");
    const std::string struck = robot.Text("board");
    EXPECT_NE(struck, notes);
    robot.Do("tap all_notes; wait 1");
    robot.Kill();
    robot.Do("tap Continue; until board; wait 3; tap undo; wait 0.5");
    EXPECT_EQ(robot.Text("board"), struck) << "\"Undo\" first shows what was switched off, as it was";

    // A player who has no hints of his own is given one more in each level. After that only a video helps.
    robot.Do("tap hint; wait 0.5");
    EXPECT_EQ(robot.Text("hint"), "Hint 1");
    robot.Do("tap hint; wait 0.5; offline; until hint/no_video 60");
    // With no hint of his own and no video to be had, a tap must leave the board alone.
    const std::string offline = robot.Text("board");
    robot.Do("tap hint; wait 2");
    EXPECT_EQ(robot.Text("board"), offline);

    while (!robot.Shows("auto_finish")) player.EnterRight();
    robot.Do("tap auto_finish");
    robot.Until("final_screen");
}

std::string WonLevels(app::Game& game) {
    auto& statistics = game.Services().Resolve<statistics::IStatisticsManager>();
    return std::to_string(statistics.Get<statistics::ILevelStatistics>()->FinishedCount());
}

TEST(ToolsPlay, AHintWhoseVideoComesLateWinsBehindADialog) {
    robot::Robot robot;
    robot::LevelPlayer player(robot);
    player.BeginFirstLevel();
    // Takes hints until the button offers a video, fills the level but for one digit and then asks
    // for that digit. The answer to ads.show is delayed, which leaves time to open a dialog before
    // the film begins.
    const auto askForTheLastDigit = [&] {
        while (!robot.Shows("hint/video")) robot.Do("tap hint; wait 0.5");
        player.SolveAllButOne();
        robot.Do("answer ads.show '{\"delay\": 2}'; tap hint");
    };
    askForTheLastDigit();
    // The dialog stays open over the won level. The restart must then lead to the final screen,
    // with the win counted once.
    robot.Do("tap clock; until sample_film; gone sample_film");
    EXPECT_TRUE(robot.Shows("pause_dialog"));
    robot.Kill();
    robot.Do("tap Continue; until final_screen");
    EXPECT_EQ(robot.Ask(WonLevels), "1");

    robot.Do("tap final_screen/home; tap main_screen/new_game; wait 0.5; tap Easy; until all_notes_tutorial");
    robot.Do("tap all_notes; wait 2");
    askForTheLastDigit();
    // Here the game goes on running: the dialog has to close by itself and make way for the final
    // screen.
    robot.Do("tap navigation/back; until leave_dialog; until sample_film; gone sample_film; wait 0.5");
    EXPECT_FALSE(robot.Shows("leave_dialog"));
    robot.Until("final_screen");
    EXPECT_EQ(robot.Ask(WonLevels), "2");
}

TEST(ToolsPlay, WhoPaysForAllNotesHasThemInTheSameFrame) {
    robot::Robot robot;
    robot.Ask([](app::Game& game) {
        auto& storage = robot::Stored<data::GenericStorage>(game);
        storage.AllNotesUnlocked.SetValue(true);
        storage.AllNotesTutorialShown.SetValue(true);
    });
    robot::LevelPlayer player(robot);
    player.BeginFirstLevel();
    robot.Ask([](app::Game&) {
        model::LevelInfo& level = engine::World::Current().Find<GameScreenView>()->Context()->LevelInfo();
        data::GetOrAddPerksComponent(level).UsedAllNotes = 1;  // only his own are left
    });
    // The note is saved at once, so that the next change would have to wait for a second.
    player.EnterNote();
    // No wait stands between the tap and the kill, so only what is saved along with the tap
    // survives.
    robot.Do("tap all_notes");
    robot.Kill();
    robot.Do("tap Continue; until board; wait 3");
    EXPECT_EQ(robot.Text("tools/all_notes"), "All notes") << "he is asked to pay again";
}

}  // namespace
}  // namespace game
