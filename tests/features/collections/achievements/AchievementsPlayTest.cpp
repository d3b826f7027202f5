/*
 * Plays the achievements through the whole game with a robot that taps, waits, restarts and kills
 * it, and checks toasts, marks, dialogs, sounds and reports. An achievement that is reached is
 * marked dirty in the saved state until it has been seen, and its toast waits in a stored queue
 * until it is shown. The helpers read these stored values directly, so a test can compare what the
 * screen shows with what would survive a restart. Waiting times are tied to the length of the
 * animations.
 */
#include <gtest/gtest.h>

#include "features/collections/achievements/AchievementSteps.h"
#include "features/collections/achievements/FavoriteAchievementsService.h"
#include "features/collections/achievements/saving/AchievementsStorage.h"
#include "features/collections/achievements/screens/AchievementCompletedDialog.h"
#include "features/collections/achievements/screens/ChooseFavoriteAchievementsDialog.h"
#include "features/collections/achievements/views/AchievementView.h"
#include "robot/walks/Steps.h"
#include "services/analytics/LoggedReports.h"
#include "tools/debug/DebugSteps.h"
#include "ui/activities/IScreensManager.h"

namespace achievements {
namespace {

using robot::Robot;
using Lines = std::vector<std::string>;

// Returns the ids whose toasts have yet to appear, joined by commas; the toast on the screen is no
// longer among them.
std::string QueuedToasts(app::Game& game) {
    return robot::Stored<AchievementsStorage>(game).QueuedToasts.Value();
}

// Reads the saved state, not the manager's objects, so a mark counts here only once it is stored.
// Each id is followed by a space, the last one too.
std::string NewIds(app::Game& game) {
    std::string ids;
    for (const auto& one : game.Services().Resolve<IAchievementsStorage>().Load().Achievements) {
        if (one->IsDirty()) ids += one->Id + " ";
    }
    return ids;
}

void EarnAll(app::Game& game) {
    EarnAllKinds(game.Services());
}

// Waits for the next toast and returns its text when it has gone.
std::string NextToast(Robot& robot) {
    // The text must be read while the toast is up. The wait after it lets the toast leave, or the
    // next call would find the same one again.
    robot.Do("until achievement_toast; wait 0.5");
    const std::string text = robot.Text("achievement_toast");
    robot.Wait(3.3);
    return text;
}

TEST(AchievementsPlay, OldWinsCountSilentlyAndTheFiftiethBringsOneToast) {
    Robot robot({.utcTicks = engine::DateTime(2025, 3, 5, 12).Ticks()});
    robot::LevelPlayer(robot).BeginFirstLevel();
    analytics::LogReports(robot);
    // The wins are put in behind the achievements' back, so they are first counted after the
    // restart. Progress made that way marks the achievement as new but brings no toast.
    robot.Ask(robot::SetHardWins<27>);
    robot.Do("restart; until main_screen; wait 1");
    EXPECT_FALSE(robot.Shows("achievement_toast"));
    robot.Ask(robot::OpenScreenNamed<"AchievementsScreenView">);
    robot.Do("until achievements_screen; wait 0.5");
    EXPECT_EQ(robot.Text("achievement#1"), "Long distance Solve 50 puzzles 27/50 Stage 2 of 5");
    // Opening the screen does not yet clear the stored mark; leaving it does.
    EXPECT_EQ(robot.Ask(NewIds), "marathon_runner ");
    robot.Do("tap achievements_screen/back; gone achievements_screen");
    EXPECT_EQ(robot.Ask(NewIds), "");

    // With 49 wins stored, the level won next is the fiftieth and reaches the third stage.
    robot.Ask(robot::SetHardWins<49>);
    robot.Do("tap continue; until game_screen");
    robot::WinLevel(robot);
    robot.Until("Stage 3 of 5");
    EXPECT_EQ(analytics::LoggedReports(robot, "marathon_runner"),
              Lines{R"({"achievements":"marathon_runner_3","total_levels_completed":50})"});
    robot.Do("gone achievement_toast; wait 1");
    EXPECT_FALSE(robot.Shows("achievement_toast"));
}

TEST(AchievementsPlay, ToastsThatWereStillToComeAreShownOnceAfterAKill) {
    Robot robot({.utcTicks = engine::DateTime(2025, 3, 5, 12).Ticks()});
    robot::LevelPlayer(robot).BeginFirstLevel();
    // The next win reaches a stage in two achievements at once. One toast is up while the other
    // waits in the queue, which is the moment the kill has to hit.
    robot.Ask(robot::SetHardWins<4, 2>);
    robot::WinLevel(robot);
    robot.Until("Clear mind");
    EXPECT_EQ(robot.Ask(QueuedToasts), "marathon_runner");
    robot.Ask([](app::Game& game) {
        // The queue now begins with an empty id and one that no achievement has. Both must be
        // skipped, and the toast already begun must not come back.
        robot::Stored<AchievementsStorage>(game).QueuedToasts.SetValue(",gone," + QueuedToasts(game));
    });
    robot.Do("step 1; kill");
    EXPECT_EQ(NextToast(robot), "Long distance Stage 1 of 5");
    EXPECT_EQ(robot.Ask(QueuedToasts), "");
    robot.Do("kill; wait 4");
    EXPECT_FALSE(robot.Shows("achievement_toast"));
}

TEST(AchievementsPlay, NoiseIsLoggedTheCountersRebuildAndTheBoosterIsGivenOnce) {
    Robot robot;
    robot.Until("game_screen");
    robot.Ask(robot::SetHardWins<7>);
    robot.Ask([](app::Game& game) {
        // The JSON breaks off in the middle, so the next start cannot read it and rebuilds the
        // achievements from the counters. The 7 wins give the marathon back without a toast, while
        // the booster is given anew and announced.
        robot::Stored<AchievementsStorage>(game).State.SetValue("{\"Achievements\":[{");
    });
    robot.ExpectComplaint("the achievements cannot be read");
    robot.Do("step 1; kill");
    EXPECT_EQ(NextToast(robot), "Tailwind Achievement earned");
    EXPECT_EQ(robot.Ask(NewIds), "booster marathon_runner ");
    // The rebuilt state was stored, so a further start finds the booster earned and stays silent.
    robot.Do("restart; until main_screen; wait 1");
    EXPECT_FALSE(robot.Shows("achievement_toast"));
}

// Of the three, only the last has both: the first is the same achievement but merely at stage 4,
// and the second is completed but sounds regular.
TEST(AchievementsPlay, OnlyACompletedAchievementWithAShineSoundsRare) {
    Robot robot;
    robot.Do("until game_screen; listen");
    robot.Ask([](app::Game& game) {
        auto& manager = game.Services().Resolve<IAchievementsManager>();
        for (const auto& one : {AtStage("master", 4), AtStage("safety", 5), AtStage("master", 5)}) {
            manager.AchievementCompleted(one);
        }
    });
    // The first toast has already left the queue to be shown.
    EXPECT_EQ(robot.Ask(QueuedToasts), "safety,master");
    std::string sounds;
    for (const std::string& line : engine::Split(robot.Do("wait 9; heard"), "\n")) {
        if (line.contains("SfxAchievement")) sounds += line.contains("Rare") ? "rare " : "regular ";
    }
    EXPECT_EQ(sounds, "regular regular rare ");
}

TEST(AchievementsPlay, MarksGoOneAfterTheOtherIconsShineAndQuittingCountsAsSeen) {
    Robot robot;
    robot.Do("until game_screen; restart; until main_screen");
    // This marks the first three achievements as new.
    robot.Ask(EarnAll);
    robot.Ask(robot::OpenScreenNamed<"AchievementsScreenView">);
    robot.Wait(1.8);
    EXPECT_FALSE(robot.Shows("achievement#8")) << "only rows in sight have views";
    // After 1.8 seconds one of the three marks has gone and two remain, so they do not vanish
    // together. The shine starts only when the last has left.
    EXPECT_TRUE(robot.Shows("new_mark#2"));
    EXPECT_FALSE(robot.Shows("new_mark#3"));
    EXPECT_FALSE(robot.Shows("wide_band"));
    robot.Wait(1.15);
    EXPECT_FALSE(robot.Shows("new_mark"));
    EXPECT_TRUE(robot.Shows("wide_band#2"));
    robot.Wait(1);
    EXPECT_FALSE(robot.Shows("wide_band"));

    robot.Ask([](app::Game& game) {
        // The mark is stored while the screen is open, and the game then restarts without leaving
        // the screen by its back button. The mark must be gone all the same.
        game.Services().Resolve<IAchievementsManager>().GetAchievement("samurai")->SetDirty();
        game.Services().Resolve<IAchievementsManager>().Save();
    });
    robot.Do("restart; until main_screen");
    EXPECT_EQ(robot.Ask(NewIds), "");
}

// Opens the dialog with a callback that stores the choice. A null choice, which stands for nothing
// on show, is stored as an empty id. The callback keeps a reference to the game, which must
// outlive the dialog.
void OpenChoice(app::Game& game) {
    ChooseFavoriteAchievementsDialog::Settings settings;
    settings.OnAchievementSaved = [&game](const AchievementPtr& chosen) {
        game.Services().Resolve<IFavoriteAchievementsService>().SetFavoriteAchievementsId(
            {chosen ? chosen->Id : ""});
    };
    game.Services().Resolve<ui::IDialogsManager>().Open<ChooseFavoriteAchievementsDialog>(settings);
}

std::string Favorites(app::Game& game) {
    return robot::Stored<AchievementsStorage>(game).FavoriteAchievements.Value();
}

TEST(AchievementsPlay, OnlyWhatWasEarnedCanBePutOnShowAndOnlySaveHandsItBack) {
    Robot robot;
    robot.Until("game_screen");
    analytics::LogReports(robot);
    robot.Ask(robot::SetHardWins<7>);
    robot.Do("restart; until main_screen");
    robot.Ask(OpenChoice);
    robot.Wait(0.5);
    EXPECT_EQ(robot.Text("choose_achievement_dialog"), "On show Nothing Long distance Tailwind Save");
    EXPECT_TRUE(robot.Do("tree choice#1").contains("check"));
    EXPECT_EQ(robot.Ask(NewIds), "");
    // Closing without saving throws the new choice away, so the callback has not stored anything.
    robot.Do("tap Tailwind; tap choose_achievement_dialog/close; gone choose_achievement_dialog");
    EXPECT_EQ(robot.Ask(Favorites), "");

    robot.Ask(OpenChoice);
    // The second tap moves the check, as only one entry can be chosen. The long distance entry is
    // choice#2 because the empty choice comes first.
    robot.Do("tap Tailwind; tap 'Long distance'");
    EXPECT_TRUE(robot.Do("tree choice#2").contains("check"));
    EXPECT_FALSE(robot.Shows("check#2"));
    robot.Do("tap save; gone choose_achievement_dialog");
    EXPECT_EQ(robot.Ask(Favorites), "marathon_runner,");
    // The report adds the stage to the id, while the storage keeps the bare id.
    EXPECT_EQ(analytics::LoggedReports(robot, "marathon_runner_1"),
              Lines{R"({"choose_achievement":{"choose_achievement":"marathon_runner_1"}})"});
}

TEST(AchievementsPlay, TheCelebrationIsClosedOnlyByItsButton) {
    Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    analytics::LogReports(robot);
    robot.Ask(EarnAll);
    robot.Ask([](app::Game& game) {
        game.Services().Resolve<ui::IDialogsManager>().Open<AchievementCompletedDialog>(
            AchievementCompletedDialog::Settings("marathon_runner"));
    });
    robot.Do("wait 0.5; key escape; wait 0.5");
    // The dialog is still there after the escape key. The date is that of the newest achievement
    // EarnAllKinds makes, which is completed and therefore reported with stage 5.
    EXPECT_TRUE(robot.Text("achievement_dialog").contains("28 September 2024"));
    robot.Do("tap lovely; gone achievement_dialog");
    EXPECT_EQ(analytics::LoggedReports(robot, "achievement_completed").at(0),
              R"({"achievement_completed":{"open":"marathon_runner_5"}})");
}

TEST(AchievementsPlay, TheShowcaseIsExplainedOnceAndASlotCanBeTappedThroughTheDark) {
    Robot robot;
    robot.Do("until game_screen; restart; until main_screen");
    analytics::LogReports(robot);
    robot.Do("tap bottom_panel/profile; until achievements_tutorial");
    // The tap goes to the slot below the explanation, and both closes the explanation and is
    // reported.
    robot.Do("wait 0.5; tap slot_1; gone achievements_tutorial");
    EXPECT_EQ(analytics::LoggedReports(robot, R"("tutorial_achievements":)"),
              Lines{R"({"tutorial_achievements":"click_achievement"})"});
    // That it was shown is remembered across a kill, so the profile now opens without any dialog.
    robot.Do("kill; until main_screen; tap bottom_panel/profile; gone main_screen");
    EXPECT_EQ(robot.Ask(robot::CurrentDialog), "");
}

// The labels are those of the Russian debug screen: events, stage, progress, apply and complete.
// The order matters, since completing starts from the stage and progress applied before it.
TEST(AchievementsCheats, ATesterSetsAStageAndCompletes) {
    Robot robot;
    robot.Do("until game_screen; restart; until main_screen");
    cheats::OpenDebugScreen(robot, "События");
    cheats::Press(robot, "booster");
    robot.Do("wait 0.5; scroll list/panel -4; wait 0.5; tap no_mistakes; wait 0.5");
    cheats::Enter(robot, "Этап", "2");
    cheats::Enter(robot, "Прогресс", "4");
    cheats::Press(robot, "Достижения/Применить");
    EXPECT_EQ(NextToast(robot), "Clear mind Stage 2 of 5");
    EXPECT_EQ(robot.Text("Прогресс/field"), "4");
    cheats::Press(robot, "Завершить");
    EXPECT_EQ(NextToast(robot), "Clear mind Achievement earned");
    EXPECT_EQ(robot.Text("Этап/field"), "5");
    EXPECT_EQ(robot.Text("Прогресс/field"), "5") << "the threshold of the stage that was set";
}

}  // namespace
}  // namespace achievements
